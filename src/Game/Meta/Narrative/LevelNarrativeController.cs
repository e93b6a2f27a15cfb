/*
 * Finds the dialog configured for a level and a place, shows it in a modal and then runs what
 * follows. Setup comes first and Show second. The modal's end and the lack of a dialog both lead
 * to DialogEndHandler, so the caller needs no separate path. The uid, the config row and the
 * caller's action are kept in fields between these steps.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Meta.Scripting.Actions;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Narrative;

/// <summary>Shows each level's dialog once for each run of the game.</summary>
public sealed class LevelNarrativeController : IContextInitializable
{
    /// <summary>
    /// Holds uids of dialogs, not of levels, so two levels that share a dialog show it once between
    /// them.
    /// </summary>
    private readonly HashSet<string> _shownDialogs = [];
    private IConfig _config = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private SimpleActionController _simpleActionController = null!;
    private Action? _dialogEndedAction;

    /// <summary>The uid of the pending dialog; empty if there is none.</summary>
    private string _dialogUid = "";

    private LevelNarrativeConfig _dialogConfig;

    public bool IsDialogPrepared => _dialogUid.Length > 0;

    public void Init(IConfig config, IModalsBuilder modalsBuilder)
    {
        _config = config;
        _modalsBuilder = modalsBuilder;
        _shownDialogs.Clear();
    }

    public void InitializeByContext(IContext context)
    {
        _simpleActionController = context.Resolve<SimpleActionController>();
        Init(context.Resolve<IConfig>(), context.Resolve<IModalsBuilder>());
    }

    /// <summary>True when there is a dialog to show.</summary>
    public bool Setup(string levelUid, NarrativeDialogsPlaces place, Action? dialogEndedAction) =>
        Setup_Internal(levelUid, place.ToString(), dialogEndedAction);

    /// <summary>Forgets the prepared dialog, and with it the action that would have followed.</summary>
    public void CleanDialog() => (_dialogUid, _dialogConfig) = ("", default);

    /// <summary>Shows the pending dialog. Without one, the next step follows at once.</summary>
    public void Show(ShowMode showMode)
    {
        // A modal that can't be created counts as no dialog, so the game isn't held up.
        if (_dialogUid.Length == 0 || _modalsBuilder.TryCreateModalView(ModalsType.DialogModal) is not { } modal)
        {
            DialogEndHandler();
            return;
        }

        var parameters = new DialogModalSetupParams(_dialogUid, DialogEndHandler, DialogType.None, specialParams: null);
        _modalsBuilder.Show(modal, uid: null, showMode, parameters);
        // Marked here and not in Setup, so a dialog that was prepared but not shown can still come
        // later.
        _shownDialogs.Add(_dialogUid);
    }

    private bool Setup_Internal(string levelUid, string caseName, Action? dialogEndedAction)
    {
        CleanDialog();
        // Kept even when no dialog is found below, because Show still has to run it.
        _dialogEndedAction = dialogEndedAction;
        // The row's case is compared with the name of the enum member, so renaming a member cuts
        // it off from its rows. The first match wins.
        LevelNarrativeConfig row =
            _config.Get<LevelNarrativeConfig>()?.Values.FirstOrDefault(row => row.Case == caseName && row.LevelUid == levelUid)
            ?? default;
        if (string.IsNullOrEmpty(row.Dialog) || _shownDialogs.Contains(row.Dialog))
            return false;

        _dialogUid = row.Dialog;
        _dialogConfig = row;
        return true;
    }

    private void DialogEndHandler() => EndAsync().Forget();

    private async Task EndAsync()
    {
        if (!string.IsNullOrEmpty(_dialogConfig.TakeMeUid))
        {
            var parameters = new Dictionary<string, string>(_dialogConfig.TakeMeParamsFbLength);
            for (int i = 0; i < _dialogConfig.TakeMeParamsFbLength; i++)
            {
                // Pairs without a key or a value are left out. For a repeated key the last value
                // counts.
                if (_dialogConfig.TakeMeParamsFb(i) is { Value: { } value, Key: { } key })
                    parameters[key] = value;
            }

            // Awaited so that the caller's action starts only after the configured one is done.
            await _simpleActionController.ExecuteActionAsync(_dialogConfig.TakeMeUid, parameters);
        }

        _dialogConfig = default;
        Action? ended = _dialogEndedAction;
        // Cleared before the call, because the action may call Setup for the next dialog, and its
        // new action must not be wiped.
        _dialogEndedAction = null;
        ended?.Invoke();
    }
}
