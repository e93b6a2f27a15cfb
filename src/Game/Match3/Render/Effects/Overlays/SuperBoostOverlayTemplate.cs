namespace Tilewind.Match3.Render.Effects.Overlays;

/// <summary>Builds the super boost's title, which is removed after 1.3 seconds.</summary>
[Template("Prefabs/SuperBoostOverlay")]
internal static class SuperBoostOverlayTemplate
{
    public static SceneObject Build(UiBuilder ui) =>
        OverlayTemplates.Build(ui, "SUPER_BOOST_TITLE", "ribbon-super", seconds: 1.3f);
}
