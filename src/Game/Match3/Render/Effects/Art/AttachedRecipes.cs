/*
 * Maps effect types to delegates that assemble the effect on the FxSketch they are given; nothing
 * is drawn until a delegate is run. Each one adds its visible parts first and then, through As,
 * the components that the game works with. The effects that travel get a TransformFollower set to
 * absolute, while the shaking overlay loops a clip instead. Clips find parts by name, so the names
 * given to Light and to the clip must agree.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Effects.Waves;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Recipes for effects that are attached to a moving or shaking object.</summary>
internal static class AttachedRecipes
{
    public static Dictionary<FxType, Action<FxSketch>> All { get; } = new()
    {
        [FxType.WindTrail] = static fx =>
        {
            ParticleEffect leaves = fx.Throw(
                "Leaves",
                new ParticleRecipe
                {
                    PerSecond = 26,
                    Seconds = 2,
                    Life = (0.5f, 0.9f),
                    Size = (0.2f, 0.36f),
                    AlphaOverLife = Curve.Lines((0, 0), (0.15f, 1), (0.7f, 1), (1, 0)),
                    Speed = (0.6f, 1.6f),
                    Gravity = new Vector2(0, -1.4f),
                    Spin = (-360, 360),
                    Area = ParticleArea.Circle,
                    AreaSize = new Vector2(0.9f),
                    StaysInWorld = true,
                },
                "leaf");
            ParticleEffect wind = fx.Gusts("ffffff", count: 3, size: 0.9f, speed: 1.6f);
            // Changes only the rate and the duration that Gusts chose and keeps the rest. Seconds
            // is 2, the same as for the leaves, so both stop together.
            wind.Recipe = wind.Recipe with { PerSecond = 7, Seconds = 2 };
            fx.As<TransformFollower>(static follower => follower._absolute = true);
            // Must come after the follower has been added, because it is fetched from the root
            // here and taken to be there.
            fx.As<WindEffect>(effect => (effect._follower, effect._particleSystem) = (fx.Root.Get<TransformFollower>()!, leaves));
        },
        [FxType.BoosterTrail] = static fx =>
        {
            fx.Ribbon("fff2b0", width: 0.6f, seconds: 0.3f);
            fx.Wake("spark", "ffe680", perSecond: 45, size: 0.36f);
            fx.As<ActivePoolItem>();
            fx.As<TransformFollower>(static follower => follower._absolute = true);
        },

        // Two pieces pass each other on a breath of wind, which lasts no longer than the swap.
        [FxType.Swap] = static fx =>
        {
            fx.Glow("dfe6ff", size: 1.5f, seconds: 0.18f);
            ParticleEffect wind = fx.Gusts("ffffff", count: 4, size: 0.45f, speed: 2.4f);
            // The longest life equals the glow's 0.18 seconds, so no gust outlasts the glow.
            wind.Recipe = wind.Recipe with { Life = (0.14f, 0.18f) };
            fx.As<ActivePoolItem>();
            fx.As<TransformFollower>(static follower => follower._absolute = true);
        },
        [FxType.ShakeOverlayEffect] = static fx =>
        {
            fx.Light("Glow", "glow", size: 1.35f, color: "fff2b0");
            fx.Light("Spark", "spark", size: 0.5f, at: new Vector2(0.28f, 0.3f));
            // The scale and alpha tracks end on the values they start with, 0.9 and 0.15 for the
            // glow, so the loop repeats without a jump in them.
            fx.Plays(
                0.36f,
                static clip => clip
                    .Scale("Glow", (0, 0.9f), (0.18f, 1.1f), (0.36f, 0.9f))
                    .Move("Glow", PartValue.Alpha, (0, 0.15f), (0.18f, 0.4f), (0.36f, 0.15f))
                    .Scale("Spark", (0, 0.4f), (0.18f, 1), (0.36f, 0.4f))
                    .Spin("Spark", turns: 0.25f),
                loops: true);
            fx.As<ActivePoolItem>();
        },
    };
}
