/*
 * Builds the page that explains the royale in three steps: gather, climb, share the prize. The
 * step captions start empty, and their labels go to RoyaleEventTutorialContent, which writes the
 * event's numbers into them.
 */
using Tilewind.Meta.Royale.Looks;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Royale.Pages;

[DataAsset(Name)]
internal static class RoyaleEventTutorialConfig
{
    public const string Name = "GenericTutorialModalConfig_RoyaleEvent";

    /// <summary>
    /// Passed to every step along with its index, 0 to 2; a further step needs a higher count here
    /// too.
    /// </summary>
    private const int Steps = 3;

    public static GenericTutorialModalConfig Build()
    {
        var ui = new UiBuilder();
        SceneObject page = ui.TutorialPage(RoyalePageLook.TitleId);
        var content = page.Add<RoyaleEventTutorialContent>();
        content._eventNameText = LookModals.TitleOf(page);

        (SceneObject crowd, content._playersCountText) = ui.TutorialStep(page, 0, Steps, "");
        ui.Avatar(crowd, "Left", "avatar-2", 120, new(-84, 44));
        ui.Avatar(crowd, "Right", "avatar-3", 120, new(84, 44));
        // Added last, so that it lies over the two avatars behind it.
        ui.Avatar(crowd, "Front", "avatar-1", 150, new(0, -40));

        (SceneObject climb, content._challengeText) = ui.TutorialStep(page, 1, Steps, "");
        ui.Icon(climb, "Balloon", BalloonRoyaleLook.Icon, 270);

        (SceneObject prize, content._winDescriptionText) = ui.TutorialStep(page, 2, Steps, "");
        // Raised by 30 to leave room for the amount below.
        ui.Icon(prize, "Coins", "coins", 220, new(0, 30));
        content._prizePoolText = ui.Value(prize, "Amount", "", TextStyle.Amount, new(280, 70), new(0, -96));
        return new GenericTutorialModalConfig { ContentPrefab = page };
    }
}
