/*
 * Builds the side map screen in code and hands its parts to the components that drive them. Build
 * fills the fields of SideMapViewPresenter, AddTrail places one stop for each entry of s_stops,
 * and AddStop gives each SideMapStop the objects it switches on and off. Texts start empty or with
 * sample progress, and the presenter sets the real values when the screen is shown.
 */
using System.Numerics;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Look;
using Tilewind.Ui.Views;

namespace Tilewind.Levels.SideMap;

/// <summary>Builds the side map: a trail of islands, one for each round.</summary>
[Template("SideMapScreen")]
internal static class SideMapScreenTemplate
{
    private const float StopSize = 128;

    /// <summary>Fits the title between the first island and the play button.</summary>
    private const float RibbonScale = 0.74f;

    /// <summary>
    /// The background, the decoration holder and the trail share this size, so the stop positions
    /// fit the picture only as long as the three stay equal.
    /// </summary>
    private static readonly Vector2 s_sheet = new(1080, 1920);

    // On the islands of the picture, in the order of the way.
    private static readonly Vector2[] s_stops = [new(-210, -340), new(190, -170), new(-180, 30), new(200, 230), new(-120, 430)];

    public static SceneObject Build(UiBuilder ui) => ui.Screen<SideMapViewPresenter>((view, screen) =>
    {
        view._background = ui.Image(screen, "Background", LookPictures.Find("islands"), s_sheet);
        view._backgroundHolder = ui.Object(screen, "Composition", s_sheet).Add<GameEventReplaceableGo>();
        view._trail = AddTrail(ui, screen);
        AddTitle(ui, view, screen);
    });

    private static void AddTitle(UiBuilder ui, SideMapViewPresenter view, SceneObject screen)
    {
        UiImage ribbon = ui.Piece(screen, "Ribbon", "ribbon", new(640, 130), new(0, -504), scale: 1);
        // The title is a child of the ribbon and shrinks with it: its 560 units of width take up
        // about 414 on the screen's scale.
        ribbon.Transform.LocalScale = new Vector3(RibbonScale);
        ribbon.CatchesPointer = false;
        TextStyle style = TextStyle.Ribbon with { SmallestShare = 0.5f };
        view._eventTitle = ui.Value(ribbon.SceneObject, "Title", "", style, new(560, 130), new(0, 7));
    }

    private static SideMapTrail AddTrail(UiBuilder ui, SceneObject screen)
    {
        SceneObject trail = ui.Object(screen, "Trail", s_sheet);
        // The order of s_stops becomes the order of the rounds, since the trail numbers its stops
        // by their index.
        List<SideMapStop> stops = [.. s_stops.Select(place => AddStop(ui, trail, place))];
        SideMapTrail added = trail.Add<SideMapTrail>(way => way._stops = stops);
        // Needs the stops assigned above, because the trail divides by their count. Round 0 marks
        // the first stop as current and covers the other four.
        added.Show(currentRound: 0);
        return added;
    }

    private static SideMapStop AddStop(UiBuilder ui, SceneObject trail, Vector2 at)
    {
        var size = new Vector2(StopSize);
        SceneObject stop = ui.Object(trail, "Stop", size, at);
        AddGround(ui, stop, "Ground", "slot");
        SceneObject ahead = AddGround(ui, stop, "Ahead", "slot-off");
        SceneObject current = AddGround(ui, stop, "Current", "slot-on");
        // As a child of the current mark, the guide appears and disappears with it.
        ui.Icon(current, "Guide", "guide", 190, new(0, 128));
        UiText number = ui.Value(stop, "Number", "", TextStyle.Counter with { Size = 60 }, size, new(0, 4));
        SceneObject won = ui.Icon(stop, "Won", "check", 64, new(48, -44)).SceneObject;
        // The plain ground is not handed over, because it stays visible in every state.
        return stop.Add<SideMapStop>(added =>
            (added._number, added._wonMark, added._currentMark, added._aheadCover) = (number, won, current, ahead));
    }

    private static SceneObject AddGround(UiBuilder ui, SceneObject stop, string name, string picture)
    {
        UiImage ground = ui.Piece(stop, name, picture, new Vector2(StopSize));
        ground.CatchesPointer = false;
        return ground.SceneObject;
    }
}
