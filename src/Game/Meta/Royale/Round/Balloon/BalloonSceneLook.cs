/*
 * Builds the window in which the balloon scene plays and hands its parts to the panel that
 * animates them. BalloonScene lays out the clipped window, the container that carries the balloon,
 * the layer for jumpers and the column of steps. AddPassengers turns the benches into seats, and
 * AddCharacter makes the passenger for a seat. The panel's Init has to run afterwards, because it
 * reads the seats and sibling order set here.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Meta.Races.Looks;
using Tilewind.Meta.Royale.Round.Steps;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Royale.Round.Balloon;

/// <summary>Builds the window on the balloon, with its passengers and the column of steps.</summary>
internal static class BalloonSceneLook
{
    private const float SeatPitch = 80;

    private static readonly Vector2 s_size = new(870, 980);

    /// <summary>The benches of the balloon from back to front. The player has the middle seat of the last one.</summary>
    private static readonly (int Seats, float Y)[] s_benches = [(7, -118), (6, -180), (7, -242)];

    private static readonly IReadOnlyList<string> s_skins = ["gold", "violet", "blue"];

    /// <summary>
    /// With the default TimeMultiplier of 1.3, the 5.2 seconds of a jump pass in 4 seconds of game
    /// time, and the parachute opens after about 0.54.
    /// </summary>
    private static readonly JumpSettings s_jump = new()
    {
        OffscreenPosition = new(0, -2000),
        StartVelocityMinMaxY = new(480, 860),
        StartVelocityMinMaxXLeftSide = new(-60, -5),
        StartVelocityMinMaxXRightSide = new(5, 80),
        EndLeftVelX = -4,
        EndRightVelX = 8,
        Acceleration = -1000,
        ParachuteAcceleration = -70,
        ParachuteVelocityY = -70,
        ParachuteAccelerationChangeTime = 0.4f,
        ParachuteVelXChangeTime = 0.8f,
        TimeUntilParachuteOpen = 0.7f,
        TotalJumpDuration = 5.2f,
    };

    public static RoyaleEventBalloonPanel BalloonScene(this UiBuilder ui, SceneObject panel, Vector2 at)
    {
        SceneObject window = ui.Object(panel, "Window", s_size, at);
        window.Add<UiClip>(static clip => clip.Radius = 38);
        ui.Piece(panel, "Border", "info-border", s_size + new Vector2(8), at, scale: 1).CatchesPointer = false;

        var scene = window.Add<RoyaleEventBalloonPanel>();
        SceneObject container = ui.Object(window, "Container", Vector2.Zero, new(-84, 0));
        scene._centralObjectTransform = (UiRect)container.Transform;
        scene._centralObjectHolder = ui.Object(container, "Holder", Vector2.Zero).Transform;
        scene._hiddenBalloonPositionY = 1100;
        scene._balloonFlyingOutAnimationCurve = new Curve(new CurveKey(0, 0, 0), new CurveKey(1, 1, 2));
        scene._jumpSettings = s_jump;
        // Minimum and maximum are equal here, so the player's jump starts at 820 up and 20 to the
        // right. The left range needs no change, because the player's seat at X 0 counts as the
        // right side.
        scene._ownJumpSettings = s_jump with { StartVelocityMinMaxY = new(820), StartVelocityMinMaxXRightSide = new(20) };
        AddPassengers(ui, scene, ui.Object(container, "Passengers", Vector2.Zero));
        // A child of the window and not of the container, so that jumpers are not carried along
        // when the container flies away.
        scene._charactersInJumpParent = ui.Object(window, "Jumpers", Vector2.Zero).Transform;
        scene._stepsRectanglePanel = ui.StepColumn(window, new(364, 0));
        return scene;
    }

    private static void AddPassengers(UiBuilder ui, RoyaleEventBalloonPanel scene, SceneObject holder)
    {
        scene._charactersDefaultParent = holder.Transform;
        scene._avatarsHolderTransformFollower = holder.Add<TransformFollower>(static follower => follower._absolute = true);
        scene._avatarsHolderTransformRotationFollower = holder.Add<TransformRotationFollower>();

        // Must equal the computed middle seat exactly, or the filter below keeps that seat for
        // another passenger. This needs an odd count on the last bench: 7 seats give (3 - 3) * 80
        // = 0, while 6 would give -40 and 40.
        var ownSeat = new Vector2(0, s_benches[^1].Y);
        IEnumerable<Vector2> seats =
            from bench in s_benches
            from seat in Enumerable.Range(0, bench.Seats)
            select new Vector2((seat - ((bench.Seats - 1) / 2f)) * SeatPitch, bench.Y);
        // Leaves 19 of the 20 seats. Skins are dealt in turn, so index 3 is gold again.
        scene._parachuteCharacters =
        [
            .. seats.Where(seat => seat != ownSeat)
                .Select((seat, index) => AddCharacter(ui, holder, seat, s_skins[index % s_skins.Count], scale: 1)),
        ];
        // Created after the others, so that the player has the highest sibling index.
        scene._ownParachuteCharacter = AddCharacter(ui, holder, ownSeat + new Vector2(0, 20), "own", scale: 1.28f);
    }

    private static ParachuteCharacterView AddCharacter(UiBuilder ui, SceneObject holder, Vector2 seat, string skin, float scale)
    {
        SceneObject character = ui.Object(holder, "Passenger", new Vector2(200, 300) * scale, seat);
        SkeletonView figure = character.AddFigure("RoyaleJumper", "", skin);
        AsyncAvatar avatar = ui.PlayerAvatar(character, "Face", 70 * scale, new Vector2(0, -40) * scale);
        return character.Add<ParachuteCharacterView>(view =>
        {
            view._skeletonGraphic = figure;
            view._asyncAvatar = avatar;
            view._parachuteJumpType = seat.X < 0 ? PrarachuteJumpType.LeftSide : PrarachuteJumpType.RightSide;
        });
    }
}
