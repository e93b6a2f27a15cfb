/*
 * Assembles the templates of the plain race, in which rigged boats stand for the racers. Build
 * files them under the names that RacePictures, RaceEventHud and RaceCompetitionPlayerView define,
 * and callers find them again by those names. The boats share one rig and differ in skin and clip.
 */
using Tilewind.Meta.Races.Buttons;
using Tilewind.Meta.Races.Standings;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Races.Looks;

/// <summary>The look of the plain race: sailing boats in a bay.</summary>
[DataAsset(Uid + "_" + RaceEventVisualConfig.AssetName)]
internal static class RegattaLook
{
    public const string Uid = "worldrace";

    /// <summary>
    /// Has to equal the end of the stage's uid, because the stage pictures are looked up by it, as
    /// in "karting_event_picture".
    /// </summary>
    private const string Stage = "karting";
    private const string Boat = "RaceBoat";
    private const string OwnSkin = "own";
    private const string OtherSkin = "other";

    public static RaceEventVisualConfig Build()
    {
        var ui = new UiBuilder();
        var look = new RaceEventVisualConfig
        {
            FinishLineColor = LookColors.Ink,
            ShowEventIcon = true,
            ViewOverridesByPlaceIndex = { [0] = "chest", [1] = "gift", [2] = "coins" },
        };
        look.Add(RacePictures.NameOf(RacePictures.Intro, Stage), BuildBay(ui));
        look.Add(RacePictures.NameOf(RacePictures.Mascot, Stage), BuildBoat(ui));
        look.Add(RacePictures.NameOf(RacePictures.ChestIcon, Uid), ui.FillingIcon("chest"));
        // Built anew rather than shared with the mascot, so each template has its own object.
        look.Add(RaceEventHud.HudIconAnimTemplateName, BuildBoat(ui));
        look.Add(RaceCompetitionPlayerView.RaceProgressRenderer, ui.RaceBar<RaceEventRaceProgressBarRenderer>((bar, runner) =>
        {
            // The boat gets no clip or skin here. The bar's renderer receives both skin names and
            // the clip prefix instead, because the same template serves the player's row and the
            // others'.
            bar._skeletonGraphic = ui.Object(runner, "Boat", new(72), new(0, 6)).AddFigure(Boat, "");
            (bar._ownSkinName, bar._otherSkinName, bar._animationPrefix) = (OwnSkin, OtherSkin, "sail");
        }));
        return look;
    }

    private static SceneObject BuildBoat(UiBuilder ui) => ui.Root("Boat").AddFigure(Boat, "Idle", OwnSkin).SceneObject;

    /// <summary>
    /// The boats grow from 150 to 210 to 320 towards the first place, and the first wears the
    /// player's own skin.
    /// </summary>
    private static SceneObject BuildBay(UiBuilder ui)
    {
        SceneObject bay = ui.FillingIcon("worldrace_bay");
        ui.Object(bay, "Third", new(150), new(-170, 10)).AddFigure(Boat, "sail_5", "third");
        ui.Object(bay, "Second", new(210), new(-250, -110)).AddFigure(Boat, "sail_4", OtherSkin);
        ui.Object(bay, "First", new(320), new(70, -50)).AddFigure(Boat, "Idle", OwnSkin);
        return bay;
    }
}
