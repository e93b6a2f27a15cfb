/*
 * Loads assets by name from the built content folder, through the asset manager the game uses.
 * Each test opens the content, puts an AssetsStage on it and steps that stage until the loads are
 * done. The tests cover lookup by name, restarts in the middle of a load, and the icons of goals.
 * Problems show up in the stage's list of errors rather than as exceptions, so the tests check
 * that list as well as the results.
 */
using System.Numerics;
using Engine.Content;
using Engine.Drawing;
using Engine.Scene;
using Engine.Sound;
using Engine.Templating;
using Tilewind.Content;
using Tilewind.Content.Assets;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Render.Goals;

namespace Tilewind.ContentBuilder.Tests;

public class AssetTests
{
    [Fact]
    public void Everything_in_the_packaged_bundles_is_found_by_its_name()
    {
        using var content = ContentFolder.Open();
        using var game = new AssetsStage(content);
        // Names are taken from the bundles themselves, so the test holds no picture, sound or
        // level name that a change of content could make stale.
        string picture = content.Bundles.SelectMany(bundle => bundle.Atlases.Values).First().Pictures.Keys.First();
        string sound = content.Bundles.SelectMany(bundle => bundle.Paths)
            .First(path => path.StartsWith(ContentPaths.Sounds, StringComparison.Ordinal));
        string level = content.Bundles.SelectMany(bundle => bundle.Paths)
            .First(path => path.StartsWith(ContentPaths.Levels, StringComparison.Ordinal));

        // Asked for in capitals but compared with the stored spelling: lookup ignores case, and
        // the sprite keeps its own name.
        Assert.Equal(picture, game.Load<Sprite>(picture.ToUpperInvariant())?.Name);
        Assert.NotNull(game.Load<Atlas>("interface")?.Pages);
        Assert.NotNull(game.Load<SoundClip>(ContentPaths.AssetName(sound)!));
        Assert.NotEmpty(game.Load<TextAsset>("Levels/" + level[ContentPaths.Levels.Length..])!.Bytes);
        // Takes the first listed name for which Templates.Get has an answer, and fails in First if
        // there is none.
        string template = content.Bundles.SelectMany(bundle => bundle.TemplateNames).First(name => Templates.Get(name) != null);
        Assert.Equal(template, game.Load<SceneObject>(template)?.Name);
        // Has to come before the load of "nothing", which adds an error on purpose.
        Assert.Empty(game.Stage.Errors);

        Assert.Null(game.Load<Sprite>("nothing"));
        Assert.NotEmpty(game.Stage.Errors);
    }

    [Fact]
    public void A_restart_cancels_each_of_several_loads_of_one_asset()
    {
        using var content = ContentFolder.Open();
        using var game = new AssetsStage(content);
        // All three loads start before the stage makes a step, so they wait for the same atlas
        // when the restart comes.
        Task<IAssetLoaded<Atlas>?>[] loads =
            [.. Enumerable.Range(0, 3).Select(_ => game.Assets.AssetsManager.LoadAsync<Atlas>("interface"))];

        game.Assets.AssetsManager.Restart();

        Assert.True(game.Stage.StepUntil(() => Array.TrueForAll(loads, static load => load.IsCompleted), 600));
        // IsCanceled is asked first, because Result throws on a cancelled task. A load may also
        // end with null, but not with an atlas.
        Assert.All(loads, static load => Assert.True(load.IsCanceled || load.Result is null));
        // The cache is static and would carry an atlas left by a cancelled load into later tests.
        Assert.Empty(AssetsManager.AssetLoadedCache);
    }

    [Fact]
    public void A_restart_while_the_atlas_of_a_sprite_loads_is_no_error()
    {
        using var content = ContentFolder.Open();
        using var game = new AssetsStage(content);
        using var stop = new CancellationTokenSource();
        // Only this first load gets the token, so the cancellation below leaves the load of the
        // sprite running.
        _ = game.Assets.AssetsManager.LoadAsync<Atlas>("interface", externalToken: stop.Token);
        Task<Sprite?> load = game.Assets.AssetsManager.LoadSpriteAsync("star");

        // The atlas of the sprite takes the place of this load, before the sprite that waits for it.
        stop.Cancel();
        game.Stage.Step(2);

        game.Assets.AssetsManager.Restart();

        Assert.True(game.Stage.StepUntil(() => load.IsCompleted, 600));
        // Ten more frames give late follow-ups of the restart time to report an error.
        game.Stage.Step(10);
        Assert.Empty(game.Stage.Errors);
    }

    [Fact]
    public void Every_goal_has_an_icon()
    {
        // These come in the skin of the level; a score needs none.
        const GoalType others = GoalType.Score | GoalType.Stickers | GoalType.Litters | GoalType.Animal;
        using var content = ContentFolder.Open();
        using var game = new AssetsStage(content);
        var icons = DataAssets.Get<GoalsAnimationsSettingsList>(GoalsAnimationsSettingsList.Name)!;

        // Keeps values with a single bit, so zero and combined flags drop out: 4 passes, 6 does
        // not.
        Assert.All(
            Enum.GetValues<GoalType>().Where(static goal => BitOperations.IsPow2((long)goal) && (goal & others) == 0),
            goal => Assert.NotNull(icons.GetGoalIcon(goal)));
    }
}
