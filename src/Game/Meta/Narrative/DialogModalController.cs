/*
 * Links a request for a dialog to the view that plays it. Setup keeps the request, OnShow turns
 * the configured row into a queue of phrases for the view, and OnHide reports the end to the
 * requester. Setup has to come before OnShow, because a show without a request hides the modal at
 * once.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Config;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Narrative;

/// <summary>Plays one configured dialog. Its end callback runs once when the modal hides, also for an unknown dialog.</summary>
public sealed class DialogModalController : BaseModalsController<IDialogModalViewPresenter>
{
    private readonly Dialog _dialog = new();
    private DialogModalSetupParams? _request;
    private IConfig _config = null!;

    public override void Setup(ModalSetupParamsBase? setupParams)
    {
        if (setupParams is not DialogModalSetupParams request)
        {
            QzvDebug.LogError(
                LogCat.Narrative, $"Wrong setup params type for DialogModalController: {setupParams?.GetType().Name}");
            return;
        }

        _request = request;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _config = context.Resolve<IConfig>();
    }

    protected override void OnShow()
    {
        base.OnShow();
        if (_request is { } request && TryToGenerateDialog(request.DialogUid))
            View!.SetupDialog(request.DialogUid, _dialog, request.DialogType, request.SpecialParams);
        else
            Hide();
    }

    protected override void OnHide()
    {
        base.OnHide();
        OnDialogEnded();
    }

    private bool TryToGenerateDialog(string dialogUid)
    {
        // The queue is reused, so phrases left by a dialog that was closed early have to go first.
        _dialog.Clear();
        IDictionary<string, NarrativeDialogConfig>? dialogs = _config.Get<NarrativeDialogConfig>();
        if (!DialogUtility.IsValid(dialogs, dialogUid))
            return false;

        NarrativeDialogConfig row = dialogs[dialogUid];
        _dialog.Generate(index => row.Dialog(index), row.DialogLength);
        return true;
    }

    private void OnDialogEnded()
    {
        Action? endCallback = _request?.EndCallback;
        // Cleared before the callback runs, because the callback may set up another dialog, and
        // clearing afterwards would wipe that new request.
        _request = null;
        endCallback?.Invoke();
    }
}
