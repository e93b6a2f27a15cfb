/*
 * Puts a level on the screen ready to play: scenery at the back, the board in an area of fixed
 * size, and a header with moves, character and goals. The level is loaded first, since the stage,
 * the header and the goals are all filled from it. With a seed, PlayAsync then makes random moves
 * until the game ends.
 */
using System.Numerics;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.DevTools.Gallery;

/// <summary>The board of one level over the scenery, with its moves above.</summary>
internal static class LevelPage
{
    // Nine columns and eleven rows.
    private static readonly Vector2 s_room = new(1008, 1232);

    private static readonly string[] s_scenery = ["harbour-0-sky", "harbour-1-hills", "harbour-2-sea", "harbour-8-shore"];

    /// <param name="seed">Lets a player who draws its moves by this number play; null lets the person at the screen play.</param>
    public static async Task ShowAsync(string name, IConfig config, int? seed)
    {
        GalleryScene.LoadTexts(config);
        SceneObject canvas = GalleryScene.AddCanvas();
        var sheet = new GallerySheet(canvas, BuiltInContent.Folder!, config);
        foreach (string part in s_scenery)
            sheet.ScenePart(part).CatchesPointer = false;

        var spawners = new SpawnerSettingsManager();
        ILevel level = await StageLevels.LoadAsync(name, config, spawners);
        // The room gives cells of 112 units both ways: 1008 / 9 and 1232 / 11.
        var area = new SceneObject("Area", canvas.Transform);
        ((UiRect)area.Transform).SizeDelta = s_room;
        SceneObject headerPlace = sheet.Place("Header", 24, 32, 1032, 296);
        SceneObject header = Templates.Copy(Templates.Get("LevelHeader")!, headerPlace.Transform, active: true);
        // Gets the same spawners object that the level was loaded with, so both work on the same
        // settings.
        var stage = new BoardStage(level, area.Transform, config, spawners, header: header);
        header.Add<StageMoves>().Follow(stage);
        header.GetInChildren<Match3CharacterController>()!.PrepareDeduri();
        GoalResourcesPanel goals = header.GetInChildren<GoalResourcesPanel>()!;
        await goals.FillGoalsAsync(level);
        goals.OnLevelRevealStart();
        // A null seed starts the controller with 0, just as a seed of 0 does; only the latter also
        // starts PlayAsync.
        stage.GameController.Run(instantReveal: false, seed: (uint)(seed ?? 0));
        if (seed is not null)
            await PlayAsync(stage, new Random(seed.Value));
    }

    private static async Task PlayAsync(BoardStage stage, Random random)
    {
        // Waiting a frame after each move lets the game go on; without it this loop would hold the
        // thread.
        while (!stage.GameController.GameEnded)
        {
            stage.PlayAnyMove(random);
            await Frames.Next();
        }
    }
}
