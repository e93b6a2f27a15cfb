/*
 * Maps effect types for things that cross the board, and for the skunk's attack, to functions that
 * draw them on an FxSketch. Recipes add trails and pictures, then attach a component with fx.As
 * and hand it the volume, renderer or transforms that it works with. Flight itself is left to
 * these components; looping clips add only pulsing, spinning or bobbing on the spot. The propeller
 * flights reuse the templates of the board tiles through AddPiece, and the fireworks rocket gets
 * its curves from small animated paths made by AddPath.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Particles;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render.Effects.Creatures;
using Tilewind.Match3.Render.Effects.Flights;
using Tilewind.Match3.Render.Effects.Waves;
using Tilewind.Match3.Render.Renderers.Specials;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Match3.Render.Effects.Art;

/// <summary>Recipes for projectiles that fly over the board, and for their impacts.</summary>
internal static class FlightRecipes
{
    public static Dictionary<FxType, Action<FxSketch>> All { get; } = new()
    {
        [FxType.LineBreaker] = static fx =>
        {
            fx.Ribbon("ffffff", width: 0.95f, seconds: 0.22f, "beam");
            fx.Wake("spark", "ffb0ea", perSecond: 60, size: 0.34f);
            fx.Light("Head", "beam_head", size: 1.5f);
            // The beam's head pulses ten times a second; it starts and ends at scale 1, so the
            // loop has no visible seam.
            fx.Plays(0.1f, static clip => clip.Scale("Head", (0, 1), (0.05f, 1.14f), (0.1f, 1)), loops: true);
            VolumeBase volume = fx.Volume(width: 0.6f, height: 0.6f);
            fx.As<LineBreakerEffect>(effect => effect._volume = volume);
        },
        [FxType.TukTukEffect] = static fx =>
        {
            fx.Wake("puff", "ffe8c8", perSecond: 24, size: 0.55f);
            SkeletonView car = fx.Figure("TukTukTile", size: 1.1f);
            VolumeBase volume = fx.Volume(width: 0.7f, height: 0.7f);
            fx.As<TukTukEffect>(effect => (effect._volume, effect._tukTukSkeletalGraphic) = (volume, car));
        },
        [FxType.VerticalBooster] = Sweeper("booster-anchor", "8fdcff"),
        [FxType.HorizontalBooster] = Sweeper("booster-plane", "ffffff"),
        [FxType.PropellerFlight] = static fx =>
        {
            fx.Ribbon("8ffff0", width: 0.5f, seconds: 0.24f);
            fx.Wake("spark", "b8fff4", perSecond: 24);
            // Builds a fresh tile sprite from the tile's own template, so the flying propeller
            // looks like the one that left the board.
            PropellerLayerRenderer propeller = AddPiece<PropellerLayerRenderer>(fx.Root, PropellerBoostTemplate.Build(fx.Ui));
            fx.As<PropellerFlightEffect>(effect => effect._propellerRenderer = propeller);
        },
        [FxType.PropellerFlightShadow] = static fx =>
        {
            // The outer object moves in board units, and only the inner one is scaled.
            SceneObject shadow = fx.Ui.Object(fx.Root, "Shadow", Vector2.One);
            SceneObject scaled = fx.Ui.Object(shadow, "Scale", Vector2.One);
            UiImage picture = fx.Picture("Picture", "shadow", size: 0.9f);
            // fx.Picture takes no parent, so the picture is moved under the scaled object
            // afterwards. Without keeping its world place, it retains its local placement and sits
            // centred in there.
            picture.Transform.SetParent(scaled.Transform, keepWorldPlace: false);
            fx.As<PropellerFlightShadowEffect>(effect =>
                (effect._scaleContainer, effect._propellerShadow) = ((UiRect)scaled.Transform, shadow.Transform));
        },
        [FxType.PropellerComboFlight] = PropellerComboFlight,
        [FxType.FireWorksFlight] = FireWorksFlight,
        [FxType.Comet] = static fx =>
        {
            fx.Ribbon("ffc83c", width: 0.7f, seconds: 0.3f);
            // The wake is kept because the component needs the particle system itself, while the
            // other parts are reached only by the clip.
            ParticleEffect wake = fx.Wake("spark", "fff2b0", perSecond: 60, size: 0.4f, seconds: 0.6f);
            fx.Light("Glow", "halo", size: 1.3f, color: "ffb01e");
            fx.Light("Star", "sparkle", size: 1.1f, color: "fffbe0");
            fx.Plays(0.5f, static clip => clip.Spin("Star", turns: -1), loops: true);
            fx.As<CometEffect>(effect => effect._particleSystems = [wake]);
        },
        [FxType.Balloon] = static fx =>
        {
            ParticleEffect wake = fx.Wake("puff", "ffffff", perSecond: 10, size: 0.4f);
            fx.Picture("Balloon", "piece_red", size: 1.35f);
            fx.Plays(1.2f, static clip => clip.Move("Balloon", PartValue.Y, (0, 0), (0.6f, 0.08f), (1.2f, 0)), loops: true);
            fx.As<BalloonEffect>(effect => effect._particleSystem = wake);
        },
        [FxType.SkunkAttack] = static fx =>
        {
            // The cloud and its wake are grouped in one part, so the component can move both
            // through a single transform.
            SceneObject trail = fx.Part("Trail", static fx =>
            {
                fx.Wake("puff", "c8f06a", perSecond: 90, size: 0.8f, seconds: 0.6f);
                fx.Picture("Cloud", "puff", size: 0.9f, color: "b4e04a");
            });
            // Starts hidden, so no cloud trails from the centre before the attack has begun to
            // move it.
            trail.SetActive(false);
            // The burst at the spot itself: 7 puffs appear after 0.15 seconds and live for at most
            // 1 second, so it is over by about 1.15.
            fx.Throw(
                "Stink",
                new ParticleRecipe
                {
                    Burst = 7,
                    Delay = 0.15f,
                    Life = (0.6f, 1),
                    Size = (0.5f, 0.9f),
                    Colors = [Tint.Parse("b4e04a"), Tint.Parse("dcf88a")],
                    Speed = (0.3f, 1),
                    Gravity = new Vector2(0, 0.8f),
                    Drag = 2,
                    Spin = (-50, 50),
                },
                "puff");
            fx.As<SkunkAttackEffect>(effect => effect._movableTrail = trail.Transform);
        },
    };

    /// <summary>Adds a tile's sprite as a part of the effect.</summary>
    private static T AddPiece<T>(SceneObject parent, SceneObject piece)
        where T : Component
    {
        piece.Transform.SetParent(parent.Transform, keepWorldPlace: false);
        // Looks on the piece's own root and not in its children, so T has to sit there; otherwise
        // the result is null in spite of the return type.
        return piece.Get<T>()!;
    }

    /// <summary>
    /// Draws a booster that sweeps across the board; the two entries differ only in picture and
    /// colour, and the direction is left to the component.
    /// </summary>
    private static Action<FxSketch> Sweeper(string picture, string color) => fx =>
    {
        fx.Ribbon(color, width: 1, seconds: 0.35f);
        fx.Wake("puff", color, perSecond: 40, size: 0.6f);
        fx.Wake("spark", "fff2b0", perSecond: 30);
        fx.Picture("Booster", picture, size: 1.7f);
        VolumeBase volume = fx.Volume(width: 0.8f, height: 0.8f);
        fx.As<DirectionalBoosterEffect>(effect => effect._volume = volume);
    };

    /// <summary>
    /// Builds a propeller that carries a second special tile. The recipe isn't told which tile that
    /// is, so bomb, row breaker and column breaker are all placed in the right holder, and the
    /// component gets a renderer and a transform for each.
    /// </summary>
    private static void PropellerComboFlight(FxSketch fx)
    {
        fx.Ribbon("fff2b0", width: 0.7f, seconds: 0.28f);
        fx.Wake("spark", "fffbe0", perSecond: 40);
        // Left and right hang from the hinge, so turning it swings both tiles around a common
        // point.
        SceneObject hinge = fx.Ui.Object(fx.Root, "Hinge", Vector2.One);
        SceneObject left = fx.Ui.Object(hinge, "Left", Vector2.One);
        SceneObject right = fx.Ui.Object(hinge, "Right", Vector2.One);
        PropellerLayerRenderer propeller = AddPiece<PropellerLayerRenderer>(left, PropellerBoostTemplate.Build(fx.Ui));
        BombRenderer bomb = AddPiece<BombRenderer>(right, BombBoostTemplate.Build(fx.Ui));
        LineBreakerRenderer row = AddPiece<LineBreakerRenderer>(right, LineBreakerBoostTemplate.Build(fx.Ui));
        LineBreakerRenderer column = AddPiece<LineBreakerRenderer>(right, LineBreakerBoostTemplate.Build(fx.Ui));
        fx.As<PropellerComboFlightEffect>(effect =>
        {
            effect._hinge = hinge.Transform;
            (effect._leftHolder, effect._rightHolder) = (left.Transform, right.Transform);
            // Holds the hinge and both holders, which the flight moves, so that a reused effect
            // starts from a clean pose. A further holder would have to be added here as well.
            effect._transformsToResetOnLaunch = [hinge.Transform, left.Transform, right.Transform];
            (effect._propellerLayerRenderer, effect._propellerTransform) = (propeller, propeller.Transform);
            (effect._bombRenderer, effect._bombTransform) = (bomb, bomb.Transform);
            (effect._rowBreakerRenderer, effect._rowBreakerTransform) = (row, row.Transform);
            (effect._columnBreakerRenderer, effect._columnBreakerTransform) = (column, column.Transform);
        });
    }

    /// <summary>
    /// Draws a rocket and its shadow as separate objects, each with a left and a right path, so the
    /// shadow can run along a flatter curve than the rocket.
    /// </summary>
    private static void FireWorksFlight(FxSketch fx)
    {
        UiImage shadow = fx.Picture("Shadow", "shadow", size: 0.7f);
        SceneObject rocket = fx.Part("Rocket", static fx =>
        {
            fx.Ribbon("ffb84a", width: 0.34f, seconds: 0.3f);
            fx.Wake("spark", "ffe680", perSecond: 50);
            fx.Picture("Body", "rocket", size: 0.8f);
        });
        // Collected after the rocket is filled, as the search finds only what exists by then. The
        // shadow lies outside the rocket and so has to be added by itself.
        List<Drawable> images = [shadow, .. rocket.GetAllInChildren<Drawable>(includeInactive: true)];
        fx.As<FireWorksFlightEffect>(effect =>
        {
            (effect._rocket, effect._shadow) = (rocket.Transform, shadow.Transform);
            // Opposite signs give mirrored arcs. The shadow bends by only 0.2 against the rocket's
            // 0.42, so the two drift apart in mid-flight and meet again at both ends, where each
            // path has a height of zero.
            effect._leftPath = AddPath(fx, "LeftPath", bend: -0.42f);
            effect._rightPath = AddPath(fx, "RightPath", bend: 0.42f);
            effect._leftShadowPath = AddPath(fx, "LeftShadowPath", bend: -0.2f);
            effect._rightShadowPath = AddPath(fx, "RightShadowPath", bend: 0.2f);
            effect._imagesToEnableDisable = images;
        });
    }

    /// <summary>Adds an arc from (0, 0) to (1, 0). A positive bend curves it to the left, seen from its start.</summary>
    private static BoneDrivenPathHolder AddPath(FxSketch fx, string name, float bend)
    {
        SceneObject path = fx.Ui.Object(fx.Root, name, Vector2.One);
        SceneObject bone = fx.Ui.Object(path, "Bone", Vector2.One);
        // One second long, so a time is also the fraction of the flight. The bone has covered just
        // 0.02 of the way at 0.15, which gives a slow start. With a bend of -0.42 it reaches y =
        // -0.42 at half time, while its angle goes from -70 over 0 to 70. A bend of 0 gives a
        // straight path without any turn.
        FxMotion motion = new FxMotion(seconds: 1, loops: false)
            .Move("Bone", PartValue.X, (0, 0), (0.15f, 0.02f), (1, 1))
            .Move("Bone", PartValue.Y, (0, 0), (0.5f, bend), (1, 0))
            .Move("Bone", PartValue.Angle, (0, 70 * MathF.Sign(bend)), (0.5f, 0), (1, -70 * MathF.Sign(bend)));
        // The bone is listed by the name that the tracks above use, so "Bone" has to be the same
        // in all these places.
        Animator animator = path.Add<Animator>(found => found.Clips = new ClipSet(["Bone"], [motion.ToClip("Path")]));
        return path.Add<BoneDrivenPathHolder>(holder => (holder._path, holder._targetBone) = (animator, bone.Transform));
    }
}
