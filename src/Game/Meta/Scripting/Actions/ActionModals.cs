using Tilewind.App.Contexts;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Shows modals for named actions, and waits for them.</summary>
internal static class ActionModals
{
    /// <summary>Shows a modal with the haptic of a tap. Nothing happens when the game has no such modal.</summary>
    public static void Show(IContext context, ModalsType type, ShowMode showMode, ModalSetupParamsBase? setupParams = null)
    {
        var modalsBuilder = context.Resolve<IModalsBuilder>();
        if (modalsBuilder.TryCreateModalView(type) is not { } modal)
            return;

        context.Resolve<IVibrationsWrapper?>(allowNull: true)?.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        modalsBuilder.Show(modal, uid: null, showMode, setupParams);
    }

    /// <summary>Completes when the modal is neither shown nor queued, also because it was withdrawn or has no view.</summary>
    public static async Task WaitUntilGone(IContext context, ModalsType type, Func<bool>? orUntil = null)
    {
        var modals = context.Resolve<IModalsManager>();
        while (modals.IsShowingOrQueued(type) && orUntil?.Invoke() != true)
            await Frames.Next();
    }
}
