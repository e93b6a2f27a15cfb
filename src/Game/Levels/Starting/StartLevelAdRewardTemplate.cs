/*
 * Builds the modal that presents the booster earned by a video and connects its parts to
 * StartLevelAdRewardViewPresenter. The picture and texts set here are placeholders until the
 * presenter's Setup replaces them.
 */
using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Starting;

[Template("StartLevelAdReward")]
internal static class StartLevelAdRewardTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<StartLevelAdRewardViewPresenter>("START_LEVEL_AD_REWARD_TITLE", new(900, 980), (view, panel) =>
        {
            SceneObject recess = ui.LitRecess(panel, "Recess", new(780, 420), new(0, 170)).SceneObject;
            // The booster's picture is a sibling of this root and not its child, because the
            // presenter removes all children of the root for each reward.
            view._root = ui.Object(recess, "Root", new(300, 300), new(0, 36)).Transform;
            view._boosterImage = ui.Icon(recess, "Booster", "gift", 260, new(0, 40));
            UiText subtitle = ui.Label(
                recess, "Subtitle", "START_LEVEL_AD_REWARD_SUBTITLE", TextStyle.Amount, new(740, 90), new(0, -146));
            view._subtitle = subtitle.SceneObject.Get<LocalizedTextPro>()!;
            UiText description = ui.Paragraph(
                panel, "Description", "START_LEVEL_ADVICE", TextStyle.Lead, new(760, 150), new(0, -140));
            view._description = description.SceneObject.Get<LocalizedTextPro>()!;
            view._playButton = ui.MainButton(panel, "Play", "START_LEVEL_AD_REWARD_BUTTON_TITLE", at: new(0, -330));
            SceneObject ribbon = panel.Transform.Find("Ribbon")!.SceneObject;
            view._topRibbonBg = ribbon.Get<UiImage>()!;
            view._topRibbonBgShadow = ui.Icon(ribbon, "Shadow", "", 10);
            // One pair for each stage, so the presenter's search by stage finds a match. White
            // leaves the ribbon untinted, and the transparent second colour keeps its shadow
            // invisible.
            view._stageColorPairs =
            [
                .. Enum.GetValues<Stage>().Select(static stage => new StageColorPair
                {
                    Stage = stage,
                    MainBgColor = Tint.White,
                    SecondBgColor = Tint.White.WithAlpha(0),
                }),
            ];
        });
}
