/*
 * Maps effect types for merging special tiles, and the disco rush counter, to functions that draw
 * them on an FxSketch. A recipe creates named parts, describes their motion in a clip that finds
 * them by those names, and then attaches the component that gets the holders or figures. Several
 * clips end in a call that names a method of this component, which is how it learns that the
 * animation is over. Particle delays are set by hand to match the clip times, so a change to one
 * usually requires a change to the other.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Effects.Combines;
using Tilewind.Match3.Render.Effects.Simple;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Recipes for two special tiles that merge before they explode.</summary>
internal static class CombineRecipes
{
    // Play goes on 2.1 seconds after two colour bombs were swapped.
    private const float BoltBoltSeconds = 2;

    public static Dictionary<FxType, Action<FxSketch>> All { get; } = new()
    {
        [FxType.BombBombCombine] = static fx =>
        {
            fx.Light("Heat", "halo", size: 3.4f, color: "ff7a1e");
            SkeletonView bomb = fx.Figure("BombBombCombine", size: 1.3f);
            // Sparks fly at 0.25 seconds, while the bomb is still swelling, and the white flash
            // starts at 0.6, just before the heat vanishes between 0.62 and 0.7. Moving the flash
            // later would expose that cut.
            fx.Sparkles("ffd86a", count: 14, size: 0.5f, speed: 3.4f, after: 0.25f);
            fx.Flash("ffffff", size: 5.5f, seconds: 0.16f, after: 0.6f);
            fx.Plays(0.7f, static clip => clip
                .Scale("Heat", (0, 0.2f), (0.6f, 1.5f))
                .Move("Heat", PartValue.Alpha, (0, 0), (0.3f, 0.8f), (0.62f, 1), (0.7f, 0)));
            fx.As<BombBombCombineEffect>(effect => effect._skeletalGraphic = bomb);
        },
        [FxType.DiscoBallDiscoBallCombine] = BoltBolt("ff9ae4", "8fdcff"),
        [FxType.SuperDiscoBallSuperDiscoBallCombine] = BoltBolt("ffd86a", "ff48b4"),
        [FxType.BombLinebreakerCombine] = static fx =>
        {
            // These parts stay empty here and become the holders for the two tiles. The clip
            // addresses them by name, so a new name has to be changed there too.
            SceneObject first = fx.Part("First");
            SceneObject second = fx.Part("Second");
            fx.Flash("ffffff", size: 2.6f, seconds: 0.3f, after: 0.4f);
            // Both tiles swell to 1.3 until 0.4 seconds and collapse in the last 0.1, right when
            // the flash starts and covers it.
            fx.Plays(0.5f, static clip => clip
                .Scale("First", (0, 1), (0.4f, 1.3f), (0.5f, 0))
                .Scale("Second", (0, 1), (0.4f, 1.3f), (0.5f, 0))
                .Call(0.5f, nameof(BombLinebreakerCombineEffect.OnAnimationFinished)));
            fx.As<BombLinebreakerCombineEffect>(effect =>
                (effect._firstTileHolder, effect._secondTileHolder) = (first.Transform, second.Transform));
        },
        [FxType.BoltRegularTileCombine] = BoltStrike,
        [FxType.BoltBoosterCombine] = BoltStrike,
        [FxType.DiscoRushCollect] = static fx =>
        {
            fx.Light("Glow", "halo", size: 1.5f, color: "ff6ad0");
            fx.Picture("Badge", "event_badge");
            UiText amount = fx.Ui.Text(fx.Art, "Amount", "1", fontSize: 0.5f, size: new Vector2(2, 1));
            // Two clips: the first pops the badge in, and the one named "Hide" takes everything
            // away again. Only "Hide" ends with the callback, so the effect isn't reported as
            // finished while it is still counting.
            fx.Plays(0.3f, static clip => clip.Scale("Badge", (0, 0), (0.2f, 1.2f), (0.3f, 1)))
                .Plays("Hide", 0.3f, static clip => clip
                    .Scale("Badge", (0, 1), (0.1f, 1.25f), (0.3f, 0))
                    .Scale("Amount", (0, 1), (0.1f, 1.25f), (0.3f, 0))
                    .Scale("Glow", (0, 1), (0.3f, 0))
                    .Call(0.3f, nameof(DiscoRushCollect.OnAnimationEnded)));
            fx.As<DiscoRushCollect>(effect => effect._amountText = amount);
        },
    };

    /// <summary>Two colour bombs circle each other ever closer and faster, lift off, and burst.</summary>
    private static Action<FxSketch> BoltBolt(string color, string second) => fx =>
    {
        fx.Light("Whirl", "whirl", size: 4, color: second);
        fx.Light("Glow", "halo", size: 3, color: color);
        // Both holders are children of this part, so turning it makes the tiles circle, and
        // shrinking it draws them together.
        SceneObject spin = fx.Part("Spin");
        SceneObject first = fx.Ui.Object(spin, "First", Vector2.One);
        SceneObject other = fx.Ui.Object(spin, "Second", Vector2.One);
        fx.Sparkles(color, count: 12, size: 0.5f, speed: 3, after: 0.5f, seconds: 0.8f);
        fx.Sparkles(second, count: 16, size: 0.6f, speed: 5, after: 1.2f, seconds: 0.8f);
        // Starts at 1.82 seconds, while the spinning part shrinks to nothing between 1.75 and 1.9,
        // so the white hides the moment when the tiles vanish.
        fx.Flash("ffffff", size: 8, seconds: 0.3f, after: BoltBoltSeconds - 0.18f);
        // The angle covers 1440 degrees, four turns, in 1.8 seconds. With the quadratic ease a
        // quarter of that is done at half time, so the first turn takes 0.9 seconds and the other
        // three share the remaining 0.9.
        fx.Plays(BoltBoltSeconds, static clip => clip
            .Move("Spin", PartValue.Angle, Engine.Motion.Ease.InQuad, (0, 0), (1.8f, 1440))
            .Scale("Spin", (0, 1), (0.5f, 1.25f), (1.4f, 0.9f), (1.75f, 1.5f), (1.9f, 0))
            .Scale("Whirl", (0, 0), (0.6f, 0.6f), (1.75f, 1.6f), (2, 0.2f))
            .Spin("Whirl", turns: 3)
            .Move("Whirl", PartValue.Alpha, (0, 0), (0.6f, 0.8f), (1.8f, 1), (2, 0))
            .Scale("Glow", (0, 0), (0.5f, 0.7f), (1.75f, 1.9f), (2, 0.3f))
            .Move("Glow", PartValue.Alpha, (0, 0.7f), (2, 0.7f))
            .Call(BoltBoltSeconds, nameof(BoltBoltCombineEffect.OnAnimationFinished)));
        fx.As<BoltBoltCombineEffect>(effect =>
            (effect._firstTileHolder, effect._secondTileHolder) = (first.Transform, other.Transform));
    };

    /// <summary>The ball turns ever faster while its lightning goes out. The game sets how long that takes.</summary>
    private static void BoltStrike(FxSketch fx)
    {
        UiImage glow = fx.Light("Glow", "halo", size: 2.2f, color: "ff9ae4");
        UiImage whirl = fx.Light("Whirl", "whirl", size: 2.2f, color: "c8ecff");
        SkeletonView ball = fx.Figure("ColorBombBoost");
        // The figure is created without a name of its own choosing, and the clip's "Ball" track
        // finds its target by name, so it would move nothing without this.
        ball.SceneObject.Name = "Ball";
        // The length of 1 makes the key times fractions of the whole strike. The skeletal
        // animation is started by a call at 0.05 instead of at zero, and the end is reported at 1,
        // when all three parts have shrunk to nothing.
        fx.Plays(1, static clip => clip
            .Scale("Ball", (0, 1), (0.15f, 1.25f), (0.85f, 1.35f), (0.95f, 1.5f), (1, 0))
            .Scale("Glow", (0, 0.3f), (0.3f, 1), (0.5f, 0.85f), (0.7f, 1.1f), (0.95f, 1.4f), (1, 0))
            .Scale("Whirl", (0, 0), (0.2f, 1), (0.95f, 1.3f), (1, 0))
            .Spin("Whirl", turns: 2)
            .Call(0.05f, nameof(BoltRegularTileCombine.SetSkeletalAnimation))
            .Call(1, nameof(BoltRegularTileCombine.OnAnimEnded)));
        // Comes after the clip is added and uses GetOrAdd, so an animator already on the root is
        // reused and not doubled.
        fx.As<BoltRegularTileCombine>(effect =>
            (effect._animation, effect._skeletalGraphic) = (fx.Root.GetOrAdd<Animator>(), ball));
        fx.As<EffectDisplayStateConfiguratorComponent>(state => state._sprites = [glow, whirl]);
    }
}
