/*
 * Maps effect types to delegates that assemble the effect on a given FxSketch. Rain and Dim stay
 * until they are told to go: each has a main clip and a second one named ExitLoop, which ends by
 * calling OnOutroCallback on the effect's component. The shovel plays one clip with its debris
 * timed to the blow, and the three anticipations share one builder that differs only in colour and
 * picture. Clips address parts by name, so a part and its tracks must be renamed together.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Effects.Waves;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Recipes for weather over the board, the shovel, and cells on which something is about to grow.</summary>
internal static class BoardRecipes
{
    /// <summary>
    /// One name for the closing clip of both Rain and Dim.
    /// </summary>
    private const string ExitLoop = "ExitLoop";

    /// <summary>When the shovel strikes, just before the game digs up the tile.</summary>
    private const float ShovelHitSeconds = 0.72f;

    public static Dictionary<FxType, Action<FxSketch>> All { get; } = new()
    {
        [FxType.Rain] = static fx =>
        {
            // The drops start from a wide, flat box 5 units up. At speed 13 for 0.5 seconds a drop
            // covers 6.5 units, at 17 for 0.7 seconds 11.9, so even the slowest gets past the
            // middle.
            fx.Throw(
                "Rain",
                new ParticleRecipe
                {
                    PerSecond = 90,
                    Loops = true,
                    Delay = 0.3f,
                    Life = (0.5f, 0.7f),
                    Size = (0.1f, 0.2f),
                    AlphaOverLife = Curve.Lines((0, 0), (0.1f, 0.7f), (0.8f, 0.7f), (1, 0)),
                    Colors = [Tint.Parse("a8e0ff"), Tint.Parse("e4f6ff")],
                    Direction = -96,
                    Speed = (13, 17),
                    Angle = 0,
                    Area = ParticleArea.Box,
                    AreaSize = new Vector2(10, 1),
                },
                "drop").Transform.LocalPosition = new Vector3(0, 5, 0);
            fx.Picture("Far", "rain_cloud", size: 7, at: new Vector2(2.2f, 6.3f), color: "c4ccf4");
            fx.Picture("Near", "rain_cloud", size: 8, at: new Vector2(-1.4f, 5.8f));
            // Both clouds return to their starting X at 3 seconds, so the loop has no jump. In the
            // closing clip the drops have faded by 0.3 seconds, and the callback waits until the
            // clouds have left at 0.6.
            fx.Plays(
                    3,
                    static clip => clip
                        .Move("Near", PartValue.X, (0, 0), (1.5f, 0.4f), (3, 0))
                        .Move("Far", PartValue.X, (0, 0), (1.5f, -0.5f), (3, 0)),
                    loops: true)
                .Plays(ExitLoop, 0.6f, static clip => clip
                    .Move("Near", PartValue.Y, (0, 0), (0.6f, 5))
                    .Move("Far", PartValue.Y, (0, 0), (0.6f, 5))
                    .Move("Rain", PartValue.Alpha, (0, 1), (0.3f, 0))
                    .Call(0.6f, nameof(RainEffect.OnOutroCallback)));
            fx.As<RainEffect>(effect => effect._animator = fx.Root.GetOrAdd<Animator>());
        },
        [FxType.Dim] = static fx =>
        {
            // Larger than any screen.
            UiImage sheet = fx.Ui.Image(fx.Art, "Sheet", sprite: null, new Vector2(60));
            sheet.Color = Tint.Parse("141038").WithAlpha(0.45f);
            // The sheet covers everything, so it must let the pointer through to whatever lies
            // beneath it.
            sheet.CatchesPointer = false;
            // Fades in once and rests at 1, the value from which the closing clip starts.
            fx.Plays(0.3f, static clip => clip.Move("Sheet", PartValue.Alpha, (0, 0), (0.3f, 1)))
                .Plays(ExitLoop, 0.4f, static clip => clip
                    .Move("Sheet", PartValue.Alpha, (0, 1), (0.4f, 0))
                    .Call(0.4f, nameof(DimEverythingEffect.OnOutroCallback)));
            fx.As<DimEverythingEffect>(effect => effect._animator = fx.Root.GetOrAdd<Animator>());
        },
        [FxType.Shovel] = static fx =>
        {
            // Dust, flash and shards all wait for the same moment as the shovel's lowest key, so
            // they follow when the constant changes.
            fx.Puffs("ffe2b4", count: 5, size: 0.7f, speed: 2, after: ShovelHitSeconds);
            fx.Flash("ffffff", size: 1.8f, seconds: 0.22f, after: ShovelHitSeconds);
            fx.Bits("shard", count: 8, size: 0.28f, speed: 3.6f, color: "f0c068", after: ShovelHitSeconds);
            fx.Picture("Shovel", "booster-shovel", size: 1.5f, at: new Vector2(0.35f, 0.45f));
            // ShovelHitSeconds is a key between 0.55 and 0.9 in the angle track, so it has to stay
            // between those two to keep the keys in order.
            fx.Plays(1.25f, static clip => clip
                .Move("Shovel", PartValue.Angle, (0, 0), (0.55f, -48), (ShovelHitSeconds, 32), (0.9f, 22), (1.25f, 22))
                .Move("Shovel", PartValue.Y, (0, 0.3f), (0.55f, 0.8f), (ShovelHitSeconds, -0.1f), (1.25f, 0))
                .Move("Shovel", PartValue.Alpha, (0, 0), (0.12f, 1), (0.95f, 1), (1.15f, 0), (1.25f, 0)));
            fx.As<SingleAnimationEffect>();
        },
        [FxType.Anticipation] = Anticipation("fff2b0", "sparkle"),
        [FxType.GrassAnticipation] = Anticipation("c0f85e", "leaf"),
        [FxType.PetalAnticipation] = Anticipation("ffa8dc", "petal"),
    };

    /// <summary>
    /// Runs once per table entry and returns the delegate, which keeps the colour and picture for
    /// each later use.
    /// </summary>
    private static Action<FxSketch> Anticipation(string color, string picture) => fx =>
    {
        fx.Light("Glow", "glow", size: 1.3f, color: color);
        ParticleEffect rising = fx.Bits(picture, count: 5, size: 0.28f, speed: 1);
        // Turns the burst of Bits into a slow rise: directions from 60 to 120 centre on straight
        // up, and the positive gravity goes on lifting. The longest life, 0.9 seconds, equals the
        // length of the glow's clip.
        rising.Recipe = rising.Recipe with
        {
            Life = (0.6f, 0.9f),
            Gravity = new Vector2(0, 0.8f),
            Direction = (60, 120),
            AreaSize = new Vector2(0.8f),
            Spin = (-90, 90),
        };
        fx.Plays(0.9f, static clip => clip
            .Move("Glow", PartValue.Alpha, (0, 0), (0.25f, 0.9f), (0.9f, 0))
            .Scale("Glow", (0, 0.6f), (0.25f, 1.05f), (0.9f, 1.15f)));
        fx.As<ActivePoolItem>();
    };
}
