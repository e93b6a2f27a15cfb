using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Opens a modal by the name of its type, for a link that names no action.</summary>
/// <remarks>Links come from outside, so only modals that are meant for players and need no set-up can be named.</remarks>
public sealed class OpenGenericModal : InstantAction, IDeepLinkAction
{
    private static readonly ModalsType[] s_openToLinks =
    [
        ModalsType.Store, ModalsType.SettingsModal, ModalsType.Social, ModalsType.ChangeName, ModalsType.SaveProgress,
        ModalsType.CollectionMainModal, ModalsType.ZazevovozizModal, ModalsType.DailyTasksModal, ModalsType.DailyLoginModal,
    ];

    private readonly ModalsType _modalType;

    public OpenGenericModal(string modalTypeName)
    {
        if (ActionParameters.ParseName<ModalsType>(modalTypeName) is not { } type)
            QzvDebug.LogError(LogCat.Modals, $"Can't find modal type for {modalTypeName}");
        else if (s_openToLinks.Contains(type))
            _modalType = type;
        else
            QzvDebug.LogError(LogCat.Modals, $"Modal {type} can't be opened by a link");
    }

    /// <summary>The daily trivia needs its question first, so it is opened by its own action.</summary>
    public static ISimpleAction For(string modalTypeName) =>
        ActionParameters.ParseName<ModalsType>(modalTypeName) == ModalsType.DailyTrivia
            ? new OpenDailyTriviaModal()
            : new OpenGenericModal(modalTypeName);

    public bool CanBeExecuted(IContext context, IReadOnlyDictionary<string, string>? parameters) =>
        _modalType != ModalsType.None
        && !context.Resolve<IModalsManager>().IsShowingModal(_modalType, includingHidingModals: false);

    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        var modalsBuilder = context.Resolve<IModalsBuilder>();
        if (_modalType != ModalsType.None && modalsBuilder.TryCreateModalView(_modalType) is { } modal)
            modalsBuilder.Show(modal, uid: null, ShowMode.Delayed, setupParams: null);
        else
            QzvDebug.LogError(LogCat.Modals, $"Can't find modal view for {_modalType}");
    }
}
