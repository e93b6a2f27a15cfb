/*
 * Builds the bonus time title on the ribbon picture; it reports its end after 2.2 seconds.
 */
using Tilewind.Levels.Screens;

namespace Tilewind.Match3.Render.Effects.Overlays;

[Template(Match3ResKeys.BonusTimeOverlayPrefabName)]
internal static class BonusTimeOverlayTemplate
{
    public static SceneObject Build(UiBuilder ui) => OverlayTemplates.Build(ui, "BONUS_TIME_TITLE", "ribbon", seconds: 2.2f);
}
