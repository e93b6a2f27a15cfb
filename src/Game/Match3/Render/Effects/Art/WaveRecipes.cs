/*
 * Builds the large effects: bomb blasts, waves over the board, beams along rows and columns, and
 * the merging of a bomb with a line breaker. As in ShardRecipes, a table maps the effect type to a
 * recipe that fills an FxSketch and closes with As. Recipes that need motion beyond particles add
 * named parts first and then describe one clip with Plays, whose tracks find the parts by those
 * names. A part's name must therefore match in both places.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Effects.Waves;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Render.Renderers.Specials;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Blasts, beams and whirls that reach over several cells.</summary>
internal static class WaveRecipes
{
    // The shock of two colour bombs runs over the board at this speed, in cells a second.
    private const float WhirlSpeed = 9;
    /// <summary>
    /// Both the life of the wave's edge and the length of the clip. With WhirlSpeed it sets the
    /// reach: 9 cells a second for 1.5 seconds is 13.5 cells from the middle.
    /// </summary>
    private const float WhirlSeconds = 1.5f;

    /// <summary>
    /// The two Whirl entries call the method while the table is built. Each gets back a recipe that
    /// remembers its colours and draws only when invoked.
    /// </summary>
    public static Dictionary<FxType, Action<FxSketch>> All { get; } = new()
    {
        [FxType.DoubleBomb] = DoubleBomb,
        [FxType.CircleWave] = static fx =>
        {
            fx.Throw("Wave", Wave(size: 24, seconds: 0.6f, "fff2b0") with { Additive = false }, "ring_wave");
            // Starts 0.05 seconds late but lives only 0.5, so it ends at 0.55, just before the
            // larger wave does at 0.6.
            fx.Throw("Light", Wave(size: 18, seconds: 0.5f, "ffd034") with { Delay = 0.05f }, "ring_wave");
            fx.Flash("ffffff", size: 3, seconds: 0.35f);
            fx.Sparkles("fff2b0", count: 24, size: 0.5f, speed: 11, seconds: 0.8f);
            fx.As<SingleAnimationEffect>();
        },
        [FxType.Whirlpool] = Whirl("ff9ae4", "8fdcff"),
        [FxType.WhirlpoolSecondWave] = Whirl("ffd86a", "ff6ad0"),
        [FxType.SmallCrossExplosion] = SmallCross,
        [FxType.DoubleLineBreaker] = static fx =>
        {
            AddBeam(fx, "Row", angle: 0);
            AddBeam(fx, "Column", angle: 90);
            fx.Flash("fff2b0", size: 2.4f, seconds: 0.3f);
            PlayBeams(fx, "Row", "Column");
            fx.As<SingleAnimationEffect>();
        },
        [FxType.TripleLineBreaker] = TripleLineBreaker,
        [FxType.Match] = static fx => fx.As<MatchEffect>(),
    };

    /// <summary>
    /// A single particle that stands still and grows in a straight line from 2% of its size to all
    /// of it, so the front moves at an even speed. It fades slowly to 0.7 at 60% of its life and
    /// then quickly to nothing. Callers change single values using a with expression, which leaves
    /// the rest as set here.
    /// </summary>
    private static ParticleRecipe Wave(float size, float seconds, string color) => new()
    {
        Burst = 1,
        Life = seconds,
        Size = size,
        SizeOverLife = Curve.Lines((0, 0.02f), (1, 1)),
        AlphaOverLife = Curve.Lines((0, 0.9f), (0.6f, 0.7f), (1, 0)),
        Colors = [Tint.Parse(color)],
        Speed = 0,
        Additive = true,
    };

    /// <summary>Builds a blast with a radius of two cells. The game scales it for other bombs.</summary>
    private static void DoubleBomb(FxSketch fx)
    {
        // The game places its corner, not its middle, on the bomb.
        UiRect art = fx.Space!._art;
        // Both anchors must move together; if they differed, the art would stretch with its parent
        // instead of sitting at one point.
        art.AnchorMin = art.AnchorMax = Vector2.Zero;
        ParticleEffect heat = FxSketch.Paintable(fx.Glow(size: 6.4f, seconds: 0.42f));
        ParticleEffect ring = FxSketch.Paintable(fx.Ring(size: 5.8f, seconds: 0.38f));
        fx.Puffs("ffe8d0", count: 9, size: 1.3f, speed: 4.6f, seconds: 0.55f);
        fx.Flash("ffd86a", size: 5, seconds: 0.28f);
        fx.Flash("ffffff", size: 3, seconds: 0.18f);
        ParticleEffect sparks = fx.Sparkles(count: 16, size: 0.5f, speed: 7, after: 0.05f, seconds: 0.6f);
        fx.Gusts("fff6e0", count: 5, size: 0.9f, speed: 9);
        fx.Ring("ffffff", size: 6.6f, seconds: 0.45f, after: 0.07f);
        fx.As<BombEffect>(effect =>
        {
            // These three were made without a colour and take the bomb's. The other layers keep
            // the fixed colours given above.
            effect._particleSystemsToColor = [heat, ring, sparks];

            // The last ring ends the effect, so the wave runs on beyond the board until the clouds are gone.
            effect._shockWaveLimit = 19;
        });
    }

    /// <summary>Runs outwards over the whole board and takes everything with it.</summary>
    private static Action<FxSketch> Whirl(string color, string second) => fx =>
    {
        // The full width, hence the factor 2: 2 × 9 × 1.5 = 27 cells. The edge grows evenly to
        // this width, so its radius gains about 9 cells a second.
        const float Size = 2 * WhirlSpeed * WhirlSeconds;
        // Both whirls are made with size 1, so the scale values in the clip are their widths
        // directly: 27 × 0.8 = 21.6 for Light and 27 × 0.62 = 16.74 for Dark.
        fx.Light("Dark", "whirl", size: 1, color: second);
        fx.Light("Light", "whirl", size: 1, color: color);
        ParticleRecipe edge = Wave(Size, WhirlSeconds, "ffffff");
        fx.Throw("Edge", edge with { AlphaOverLife = Curve.Lines((0, 0.6f), (0.6f, 0.35f), (1, 0)) }, "ring_wave");
        fx.Throw("Glow", Wave(Size * 0.94f, WhirlSeconds, color) with { Additive = false }, "ring_wave");
        fx.Flash("ffffff", size: 6, seconds: 0.4f);
        // Sparkles at 14.4 and gusts at 10.8 cells a second both start out faster than the front
        // at 9, so they run ahead of it.
        fx.Sparkles(color, count: 40, size: 0.6f, speed: WhirlSpeed * 1.6f, seconds: 1.2f);
        fx.Gusts("ffffff", count: 16, size: 1.6f, speed: WhirlSpeed * 1.2f);
        // Both whirls fade to zero exactly when the clip ends, so nothing pops out of sight when
        // OnAnimationComplete is called. The clip holds that method by name; nameof keeps the name
        // right when the method is renamed.
        fx.Plays(WhirlSeconds, clip => clip
            .Scale("Light", (0, 0.5f), (WhirlSeconds, Size * 0.8f))
            .Scale("Dark", (0, 0.5f), (WhirlSeconds, Size * 0.62f))
            .Spin("Light", turns: 1.6f)
            .Spin("Dark", turns: 1.1f)
            .Move("Light", PartValue.Alpha, (0, 0), (0.15f, 0.75f), (0.8f, 0.45f), (WhirlSeconds, 0))
            .Move("Dark", PartValue.Alpha, (0, 0), (0.15f, 0.7f), (0.8f, 0.4f), (WhirlSeconds, 0))
            .Call(WhirlSeconds, nameof(WhirlpoolEffect.OnAnimationComplete)));
        fx.As<WhirlpoolEffect>();
    };

    private static void SmallCross(FxSketch fx)
    {
        // The order of the angles must match the order of the fields below: 90 is top, 180 left, 0
        // right and 270 bottom. The array is filled at once, so all arms exist before the layers
        // that follow.
        ActivePoolItem[] arms = [.. new[] { 90f, 180f, 0f, 270f }.Select(angle => Arm(fx, angle))];
        fx.Flash("ffffff", size: 1.7f, seconds: 0.24f);
        fx.Puffs("e0fffa", count: 4, size: 0.6f);
        fx.Sparkles("22e6d0", count: 6, speed: 2.6f);
        fx.As<SmallCrossExplosionEffect>(effect =>
            (effect._topObj, effect._leftObj, effect._rightObj, effect._bottomObj) = (arms[0], arms[1], arms[2], arms[3]));
    }

    /// <summary>Builds one arm of the cross, one cell long.</summary>
    private static ActivePoolItem Arm(FxSketch fx, float angle)
    {
        // The inner fx hides the outer one, so the layers land in this arm's part and turn with
        // it. That is why every arm can use the same blast, spread 9 degrees to either side of its
        // own axis. At 2.4 to 4.6 cells a second for 0.22 to 0.34 seconds, a particle flies about
        // 0.5 to 1.6 cells.
        SceneObject arm = fx.Part($"Arm{angle}", fx =>
        {
            ParticleRecipe blast = new()
            {
                Burst = 5,
                Life = (0.22f, 0.34f),
                Size = (0.5f, 0.9f),
                SizeOverLife = Curve.Lines((0, 0.6f), (0.4f, 1), (1, 0.4f)),
                Colors = [Tint.Parse("8ffff0"), Tint.Parse("e8fffc")],
                Direction = (-9, 9),
                Speed = (2.4f, 4.6f),
                Additive = true,
            };
            fx.Throw("Blast", blast, "burst");
            fx.Throw("Wind", blast with { Burst = 2, Size = 1, Angle = 0, PointsAlongFlight = true }, "wind");
        });
        arm.Transform.LocalAngle = angle;
        return arm.Add<ActivePoolItem>();
    }

    private static void AddBeam(FxSketch fx, string name, float angle)
    {
        UiImage beam = fx.Light(name, "beam");
        // Laid out lengthwise and then turned, so the X scale in PlayBeams stretches any beam
        // along its own length, row or column.
        beam.Rect.SizeDelta = new Vector2(20, 1.1f);
        beam.Transform.LocalAngle = angle;
    }

    private static void PlayBeams(FxSketch fx, params string[] beams) => fx.Plays(0.4f, clip =>
    {
        foreach (string beam in beams)
        {
            // The beam shoots out to its full length within 0.18 seconds. Its thickness peaks at
            // 0.1 seconds, at 1.2 × 1.1 = 1.32, and shrinks to zero at the end, while the fade
            // begins only at 0.25.
            clip.Move(beam, PartValue.ScaleX, (0, 0), (0.18f, 1))
                .Move(beam, PartValue.ScaleY, (0, 0.4f), (0.1f, 1.2f), (0.4f, 0))
                .Move(beam, PartValue.Alpha, (0, 1), (0.25f, 1), (0.4f, 0));
        }
    });

    /// <summary>The bomb swallows the line breaker and swells until it shoots in all directions.</summary>
    private static void TripleLineBreaker(FxSketch fx)
    {
        // The moment of the blast. It lies between the peak of the swelling at 0.6 and the
        // vanishing of both pieces at 0.68, so the flash covers their disappearance. The clip
        // below has these times as plain numbers, so they must be moved by hand if this changes.
        const float Shot = 0.62f;
        fx.Light("Glow", "halo", size: 3, color: "ff6ad0");
        SceneObject breakerPart = AddPiece(fx, "Breaker", LineBreakerBoostTemplate.Build(fx.Ui));
        SceneObject bombPart = AddPiece(fx, "Bomb", BombBoostTemplate.Build(fx.Ui));
        fx.Flash("ffffff", size: 4, seconds: 0.3f, after: Shot);
        fx.Ring("ffc8f0", size: 4.6f, seconds: 0.4f, after: Shot);
        fx.Sparkles("ffd86a", count: 12, speed: 5, after: Shot);
        fx.Plays(2.2f, static clip => clip
            .Scale("Bomb", (0, 1), (0.2f, 0.85f), (0.6f, 2.1f), (0.68f, 0), (2.2f, 0))
            .Move("Bomb", PartValue.Angle, (0, 0), (0.2f, 10), (0.3f, -10), (0.4f, 12), (0.5f, -12), (0.6f, 0))
            .Scale("Breaker", (0, 1), (0.2f, 1.2f), (0.6f, 2.5f), (0.68f, 0), (2.2f, 0))
            .Move("Breaker", PartValue.Angle, (0, 0), (0.6f, 180))
            .Scale("Glow", (0, 0), (0.6f, 1.2f), (0.75f, 0), (2.2f, 0)));
        // The pause lasts as long as the build-up and ends as the flash begins.
        fx.As<PauseSimulationSettingComponent>(static pause => pause.PauseDuration = Shot);
        fx.As<TripleLineBreakerFX>(effect =>
        {
            // The search includes inactive objects, so the renderer is found even if its piece is
            // switched off.
            effect._bombIcon = bombPart.GetInChildren<BombRenderer>(includeInactive: true);
            effect._lineBreakerIcon = breakerPart.GetInChildren<LineBreakerRenderer>(includeInactive: true);
        });
    }

    private static SceneObject AddPiece(FxSketch fx, string name, SceneObject piece)
    {
        // The clip scales and turns this outer part, while the piece inside keeps the scale that
        // shrinks it from tile art units to one cell. Were the piece animated itself, the clip's
        // scale would overwrite that factor.
        SceneObject part = fx.Part(name);
        piece.Transform.SetParent(part.Transform, keepWorldPlace: false);
        piece.Transform.LocalScale = new Vector3(1 / TileArt.Cell, 1 / TileArt.Cell, 1);
        return part;
    }
}
