using Tilewind.Match3.Model.Levels;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Starting;

[Template("StartLevelAdReward")]
internal static class StartLevelAdRewardTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        ui.Modal<StartLevelAdRewardViewPresenter>("START_LEVEL_AD_REWARD_TITLE", new(900, 900), (view, panel) =>
        {
            view._root = ui.Object(panel, "Root", new(300, 300), new(0, 190)).Transform;
            ui.Icon(panel, "Gift", "gift", 250, new(0, 180));
            UiText subtitle = ui.Label(
                panel, "Subtitle", "START_LEVEL_AD_REWARD_SUBTITLE", TextStyle.Amount, new(760, 90), new(0, -10));
            view._subtitle = subtitle.SceneObject.Get<LocalizedTextPro>()!;
            UiText description = ui.Paragraph(
                panel, "Description", "START_LEVEL_ADVICE", TextStyle.Lead, new(760, 150), new(0, -130));
            view._description = description.SceneObject.Get<LocalizedTextPro>()!;
            view._playButton = ui.MainButton(panel, "Play", "START_LEVEL_AD_REWARD_BUTTON_TITLE", at: new(0, -300));
            SceneObject ribbon = panel.Transform.Find("Ribbon")!.SceneObject;
            view._topRibbonBg = ribbon.Get<UiImage>()!;
            view._topRibbonBgShadow = ui.Icon(ribbon, "Shadow", "", 10);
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
