using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Meta.Hud.AutoPopups;

namespace Tilewind.Meta.Hud;

/// <summary>Lets a feature add its automatic popups and side buttons while it registers its services.</summary>
public static class HudRegistration
{
    /// <param name="context">The application context, before it is registered.</param>
    /// <param name="name">One of <see cref="PriorityHandlerNames"/>.</param>
    /// <param name="create">Called once. The services it resolves may not be initialised yet.</param>
    public static void AddAutoPopupHandler(
        this EngineContext context, string name, Func<IContext, ModalPriorityHandlerBase> create) =>
        context.AddServiceToRegister(create, tag: name);

    /// <summary>Makes rows of <see cref="HudAssetReferenceConfig"/> whose handler is the class's name yield a button.</summary>
    /// <param name="context">The application context, before it is registered.</param>
    /// <param name="create">Given the uid of a row.</param>
    public static void AddHudAssetReference<TReference>(this EngineContext context, Func<string, TReference> create)
        where TReference : class, IGenericHudDrivenAssetReference =>
        context.AddServiceToRegister<Func<string, IGenericHudDrivenAssetReference>>(create, tag: typeof(TReference).Name);

    internal static ModalPriorityHandlerBase CreateAutoPopupHandler(this IContext context, string name) =>
        context.Resolve<Func<IContext, ModalPriorityHandlerBase>>(name)(context);

    internal static IGenericHudDrivenAssetReference? CreateHudAssetReference(this IContext context, string handler, string uid) =>
        context.Resolve<Func<string, IGenericHudDrivenAssetReference>?>(handler, allowNull: true)?.Invoke(uid);
}
