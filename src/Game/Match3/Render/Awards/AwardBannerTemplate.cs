using System.Numerics;
using Engine.Clips;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Match3.Render.Awards;

[Template(Name)]
internal static class AwardBannerTemplate
{
    public const string Name = "AwardBanner";

    private static readonly Vector2 s_size = new(900, 160);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: s_size);
        root.Add<UiCanvas>(static canvas =>
            (canvas.Mode, canvas.OverridesOrder, canvas.Layer) = (CanvasMode.World, true, OrderLayer.Overlay));
        SceneObject banner = ui.Object(root, "Banner");
        Animator animator = banner.Add<Animator>();
        UiText title = ui.Label(banner, "Title", "", TextStyle.Ribbon, s_size);
        title.CatchesPointer = false;
        LocalizedTextPro text = title.SceneObject.Add<LocalizedTextPro>();
        root.Add<AwardRenderer>(renderer =>
        {
            renderer._banner = banner;
            renderer._animator = animator;
            renderer._localizedTextPro = [text];
        });
        return root;
    }
}
