/*
 * Passes a developer's button presses to the level controller that Init stores, so Init has to run
 * before a press. Init also hides both the panel and the button that opens it, and
 * OnDebugMenuButton then toggles the panel. Enabling the panel rewrites the seed field from
 * RandomSystem, while OnStarted connects the moves field to SetCustomMoves.
 */
using System.Globalization;
using Tilewind.Core.Components;
using Tilewind.Debug.Levels;
using Tilewind.Match3.Simulation;

namespace Tilewind.Levels.Play;

/// <summary>Lets a developer force what a level does. It stays hidden until somebody shows it.</summary>
public sealed class LevelControllerDebugMenu : QzvComponent
{
    /// <summary>Opens and closes the menu.</summary>
    [Authored]
    internal UiButton _debugMenuButton = null!;

    [Authored]
    internal UiInputField _randomSeedInput = null!;

    [Authored]
    internal UiInputField _customMovesInput = null!;

    /// <summary>
    /// True only while OnEnabled writes the seed text; the handler in OnStarted ignores submissions
    /// during that time.
    /// </summary>
    private bool _isRefreshing;
    private IForceWinLosable _levelController = null!;
    private AssistValuesPanelController? _assistValuesPanel;

    public void Init(IForceWinLosable levelController, AssistValuesPanelController? assistValuesPanel)
    {
        _levelController = levelController;
        _assistValuesPanel = assistValuesPanel;
        _debugMenuButton.SceneObject.SetActive(false);
        SceneObject.SetActive(false);
    }

    public void OnDebugMenuButton() => SceneObject.SetActive(!SceneObject.ActiveSelf);

    /// <summary>
    /// Without a panel from Init this does nothing.
    /// </summary>
    public void OnAssistLogToggleButton() => _assistValuesPanel.OrNull()?.LoggerToggleButtonHandler();

    public void OnOutOfMovesButton() => _levelController.ShowOutOfMoves();

    public void OnForceLoseButton() => _levelController.ForceLose();

    public void OnCollectGoalsButton() => _levelController.CollectGoals();

    public void OnGetReplayButton() => _levelController.GetReplayData();

    public void OnSetOneMoveButton() => _levelController.SetOneMove();

    public void OnForceWinButton() => _levelController.ForceWin();

    public void SetCustomMoves(int moves) => _levelController.SetCustomMoves(moves);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _isRefreshing = true;
        _randomSeedInput.Text = RandomSystem.Seed.ToString(CultureInfo.InvariantCulture);
        _isRefreshing = false;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        _customMovesInput.Submitted.Add(text =>
        {
            // NumberStyles.None accepts digits only: "12" sets 12 moves, while "-3", " 5", an
            // empty text or a number too large for int is ignored. "0" passes.
            if (!_isRefreshing && int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int moves))
                SetCustomMoves(moves);
        });
    }
}
