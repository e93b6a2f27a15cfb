/*
 * Builds the page on which a new round's players gather: the title, the prize window, a player
 * count and a grid of avatars. Each part that changes is handed to RoyaleEventStartContent, which
 * fills and animates it.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Royale.Pages;

[DataAsset(Name)]
internal static class RoyaleEventStartConfig
{
    public const string Name = "GenericTutorialModalConfig_RoyaleEventStart";

    private const int Columns = 6;
    private const int Rows = 3;
    /// <summary>
    /// Larger than the avatar size of 114, which leaves a gap of 14 between neighbours.
    /// </summary>
    private const float Pitch = 128;

    public static GenericTutorialModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject page = ui.TutorialPage(RoyalePageLook.TitleId);
        var content = page.Add<RoyaleEventStartContent>();
        content._eventNameText = LookModals.TitleOf(page);
        content._poolSize = ui.PrizeWindow(page, height: 440);
        ui.Label(page, "Gathering", "ROYALE_GATHERING", TextStyle.Heading, new(800, 56), new(0, 106));
        content._playersCountText = ui.Value(page, "Players", "", TextStyle.Amount with { Size = 68 }, new(400, 80), new(0, 40));
        SceneObject crowd = ui.Recess(page, "Crowd", new(832, 424), new(0, -224)).SceneObject;
        // Runs row by row from the top left, the order in which the avatars later pop up. The grid
        // is centred: the first place is (-2.5, 1) times 128, or (-320, 128), and the last is
        // (320, -128).
        content._avatars =
        [
            .. from row in Enumerable.Range(0, Rows)
               from column in Enumerable.Range(0, Columns)
               let place = new Vector2(column - ((Columns - 1) / 2f), ((Rows - 1) / 2f) - row)
               select ui.PlayerAvatar(crowd, "Avatar", 114, place * Pitch),
        ];
        return new GenericTutorialModalConfig { ContentPrefab = page };
    }
}
