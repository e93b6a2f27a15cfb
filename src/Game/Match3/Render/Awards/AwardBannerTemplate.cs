/*
 * Builds the banner for a victory text and the clip that makes it pop up, rise and fade. Build
 * hangs a "Banner" child under a world-space overlay canvas and hands the child, its animator and
 * its text to AwardRenderer, which later fills in the text, switches the child on and starts the
 * clip by its name. The renderer sits on the root, so it stays active while the banner is hidden.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;

namespace Tilewind.Match3.Render.Awards;

[Template(Name)]
internal static class AwardBannerTemplate
{
    public const string Name = "AwardBanner";

    private static readonly Vector2 s_size = new(900, 160);
    private static readonly TextStyle s_style = TextStyle.Gold with { Size = 124, EdgeWidth = 9, Drop = 7 };

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root(size: s_size);
        root.Add<UiCanvas>(static canvas =>
            (canvas.Mode, canvas.OverridesOrder, canvas.Layer) = (CanvasMode.World, true, OrderLayer.Overlay));
        SceneObject banner = ui.Object(root, "Banner");
        banner.Add<UiGroup>();
        Animator animator = banner.Add<Animator>(static found => found.Clips = new ClipSet([], [MakeShown()]));
        UiText title = ui.Label(banner, "Title", "", s_style, s_size);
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

    /// <summary>Lets the text pop up once the overlay before it has flown on, and then rise and fade.</summary>
    private static Clip MakeShown()
    {
        // Leaving starts at 1.6 s and lasts 0.4 s, in which the text rises by 70 and its alpha
        // falls to 0.
        const float start = 0.4f;
        const float leave = 1.6f;
        const float end = 2;

        // Longer than the banner stays active, or the text would come back at the end of the clip.
        const float seconds = 10;
        // The text stays at scale 0 until 0.4 s, overshoots to 1.15 at 0.6 s and settles at 1 at
        // 0.75 s.
        ClipKey[] scale = [new(0, 0), new(start, 0), new(start + 0.2f, 1.15f), new(start + 0.35f, 1)];
        return new Clip(AwardRenderer.ShowTriggerVictory, seconds, Tracks:
        [
            new(ClipSet.Root, PartValue.ScaleX, scale),
            new(ClipSet.Root, PartValue.ScaleY, scale),
            new(ClipSet.Root, PartValue.Y, [new(0, 0), new(leave, 0), new(end, 70, Ease.InQuad)]),
            new(ClipSet.Root, PartValue.Alpha, [new(0, 1), new(leave, 1), new(end, 0)]),
        ]);
    }
}
