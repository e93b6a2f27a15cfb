using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Meta.Narrative;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>
/// Plays the dialog "dialogUid" and completes when its modal is gone. An unknown or empty dialog is passed over.
/// </summary>
public sealed class ShowDialogAction : ISimpleAction
{
    public async Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        if (actionParams.Find("dialogUid") is not { Length: > 0 } dialogUid || !IsValid(context.Resolve<IConfig>(), dialogUid))
            return;

        // A request for a modal that is showing would be dropped.
        await ActionModals.WaitUntilGone(context, ModalsType.DialogModal);
        bool hasEnded = false;
        var setupParams = new DialogModalSetupParams(dialogUid, () => hasEnded = true, DialogType.None, specialParams: null);
        ActionModals.Show(context, ModalsType.DialogModal, actionParams.GetShowMode(), setupParams);
        await ActionModals.WaitUntilGone(context, ModalsType.DialogModal, () => hasEnded);
    }

    private static bool IsValid(IConfig config, string dialogUid) =>
        config.Get<NarrativeDialogConfig>() is { } dialogs
        && dialogs.TryGetValue(dialogUid, out NarrativeDialogConfig dialog)
        && dialog.DialogLength > 0;
}
