namespace Tilewind.Match3.Render.Effects.Overlays;

[Template("BonusTimeOverlay")]
internal static class BonusTimeOverlayTemplate
{
    public static SceneObject Build(UiBuilder ui) => OverlayTemplates.Build(ui, "BONUS_TIME_TITLE", "ribbon", seconds: 2.2f);
}
