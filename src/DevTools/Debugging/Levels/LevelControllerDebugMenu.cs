/*
 * Builds a developer window on a level's own object and wires its buttons to the level's forcing
 * calls. Attach is the way in: it makes the canvas, the assist overlay and the closed window, then
 * has AddRows fill in the level actions and AddAutoBoosterRows the booster gifts. The screen
 * handle flips the window between open and closed, and OnEnabled refreshes the seed field on each
 * opening.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Levels.Play;
using Tilewind.Levels.Play.MainMap;
using Tilewind.Match3.Simulation;
using Tilewind.Player;
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.Debugging.Levels;

/// <summary>Lets a developer force what a level does. A handle on the level screen opens and closes it.</summary>
internal sealed class LevelControllerDebugMenu : QzvComponent
{
    private const string CanvasName = "LevelDebugTools";
    private const int MostBoostersGiven = 9999;

    private static readonly string[] s_autoBoosters = ["linecrush", "bomb", "lightningstrike"];

    private UiInputField _randomSeedInput = null!;

    /// <summary>Gives the level a closed menu and an assist overlay, in place of those of the previous level.</summary>
    public static void Attach(LevelController level, IContext context)
    {
        // The earlier canvas is found by its name and destroyed before a new one takes that name,
        // so attaching twice doesn't leave two menus on one level.
        level.Transform.Find(CanvasName)?.SceneObject.DestroyNow();
        SceneObject canvas = new UiBuilder().Object(level.SceneObject, CanvasName);
        canvas.RaiseAboveScreen();
        var assistValues = AssistValuesPanelController.Create(canvas);
        assistValues.InitializeByContext(context);

        DebugRows rows = DebugRows.Window(canvas, "LevelDebugMenu");
        // The window is deactivated before the component is added, so OnEnabled waits for the
        // first opening. By then AddRows has set _randomSeedInput, which OnEnabled writes to.
        rows.SceneObject.SetActive(false);
        rows.SceneObject.Add<LevelControllerDebugMenu>(menu => menu.AddRows(rows, level.Forcing, assistValues));
        AddAutoBoosterRows(rows, context.Resolve<IPlayerManager>());
        DebugLayout.Handle(canvas, "Debug", new Vector2(1, 0.5f), new Vector2(-75, 596), rows.SceneObject.FlipActive);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _randomSeedInput.SetQuietly($"{RandomSystem.Seed}");
    }

    private static void AddAutoBoosterRows(DebugRows rows, IPlayerManager players)
    {
        foreach (string uid in s_autoBoosters)
        {
            var row = AutoBoosterItems.Create(rows);
            row.Setup(uid, "Give");
            row.ActionButton.ReplaceOnClick(() =>
            {
                // Values outside 1 to 9999 give nothing: 0 and 10000 are both ignored. The range
                // test also keeps the cast to int from overflowing. The field is reset in either
                // case.
                if (row.Value >= 1 && row.Value <= MostBoostersGiven)
                    players.PlayerInventory!.AddBooster(uid, (int)row.Value);

                row.ResetInputField();
            });
        }
    }

    private void AddRows(DebugRows rows, IForceWinLosable level, AssistValuesPanelController assistValues)
    {
        // Combined delegates run from left to right, so the window is hidden before the level is
        // forced to its ending.
        Action close = () => SceneObject.SetActive(false);
        DebugRows endings = rows.Line();
        endings.Button("Win", close + level.ForceWin);
        endings.Button("Lose", close + level.ForceLose);
        endings.Button("Out of moves", close + level.ShowOutOfMoves);
        DebugRows state = rows.Line();
        state.Button("Collect goals", level.CollectGoals);
        state.Button("One move left", level.SetOneMove);
        DebugRows tools = rows.Line();
        tools.Button("Copy replay", level.GetReplayData);
        tools.Button("Assist values", assistValues.LoggerToggleButtonHandler);
        rows.Command("Moves", "Set moves", input =>
        {
            // Text that isn't a number yields null and fails the pattern, as does -1; 0 is
            // accepted and sets zero moves.
            if (input.Number is >= 0 and int moves)
                level.SetCustomMoves(moves);
        });
        DebugRows seed = rows.Line();
        seed.Label("Random seed");
        _randomSeedInput = seed.Input("Seed");
    }
}
