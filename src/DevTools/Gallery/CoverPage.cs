/*
 * Puts three templates on one canvas and sets them to a fixed moment: the background, a progress
 * bar at 64 percent and a line of tip text. Add copies and places each template, and returns the
 * copy so that its bar or text can be filled in.
 */
using Tilewind.Ui.Widgets;

namespace Tilewind.DevTools.Gallery;

/// <summary>Shows the cover of a screen change, halfway through it.</summary>
internal static class CoverPage
{
    [GalleryPage("look-cover")]
    public static void Build(GallerySheet sheet)
    {
        SceneObject canvas = sheet.Root;
        Add(canvas, "Transition_Generic", 0);
        Add(canvas, "ProgressBar_P", -711).GetInChildren<ProgressBar>()!.SetProgress(0.64f);
        Add(canvas, "TipsText", -816).GetInChildren<UiText>()!.Text = "Match four in a row to call a gust of wind.";
    }

    /// <summary>
    /// The height is an offset from the template's anchor, negative for downwards. The template
    /// must exist and have a UiRect.
    /// </summary>
    private static SceneObject Add(SceneObject canvas, string template, float height)
    {
        SceneObject part = Templates.Copy(Templates.Get(template)!, canvas.Transform, active: true);
        ((UiRect)part.Transform).AnchoredPosition = new(0, height);
        return part;
    }
}
