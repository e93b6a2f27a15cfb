/*
 * Builds the page on which DebugSandboxController runs: a loop list on the left, a templated list
 * on the right and a slider below. Show assembles everything as a template first, copies it under
 * the given parent and connects the slider on the copy. Build adds the services and the dimmer
 * around it, while other callers of Show can choose to do without avatars.
 */
using System.Numerics;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Buttons;

namespace Tilewind.DevTools.Gallery.Widgets;

/// <summary>Both kinds of recycling list side by side, with 200 rows each and a pinned row in the left one.</summary>
internal static class ListsPage
{
    public const int RowCount = 200;
    /// <summary>
    /// Also the number of rows made from the first template, which makes the pinned row the first
    /// one of the second template.
    /// </summary>
    public const int PinnedIndex = 100;

    private const float RowHeight = 136;
    private const string Keys =
        "1-9 select a row, then another. Hold X to remove, M to move, S to lift, F to focus. Space refills.";

    private static readonly Vector2 s_listSize = new(460, 1420);

    [GalleryPage("lists", false)]
    [GalleryPage("lists-converted", true)]
    public static void Build(GallerySheet sheet, bool convertsOldList)
    {
        // Provided before the rows exist, because their avatars and texts draw on these services.
        WidgetServices.Provide(sheet.Config);
        new UiBuilder().Dimmer(sheet.Root);
        Show(sheet.Root.Transform, convertsOldList, showsAvatars: true);
    }

    /// <summary>
    /// Returns the copy that is shown, not the template. With showsAvatars false the rows get no
    /// avatar, and SandboxListItem then skips loading one.
    /// </summary>
    public static SceneObject Show(Transform parent, bool convertsOldList, bool showsAvatars)
    {
        var ui = new UiBuilder();
        SceneObject page = ui.Root("Lists");
        SceneObject panel = ui.Panel(page, "Panel", new(1040, 1780), new(0, -30)).SceneObject;
        ui.Paragraph(panel, "Keys", "", TextStyle.Label, new(900, 100), new(0, 780)).Text = Keys;

        LoopScroll list = ui.LoopList(panel, "LoopList", s_listSize, new(-235, 0));
        var plain = ui.ListRow<SandboxListItem>(list, "Row", RowHeight, FillRow);
        var own = ui.ListRow<SandboxListItem>(list, "Own", RowHeight, FillRow, true);
        // The sandbox gets its lists, templates and counts while the page is still a template. 100
        // rows use the plain row and the other 100 the own row.
        page.Add<DebugSandboxController>(sandbox =>
        {
            sandbox.Scroll = list;
            sandbox.OldScrollList = ui.TemplatedList<SandboxListItem>(
                panel, "TemplatedList", s_listSize, RowHeight, FillRow, new(235, 0));
            sandbox._replaceOldScrollList = convertsOldList;
            sandbox._snapController = ui.PinnedRow(list, own);
            (sandbox.Template1, sandbox.Template1Count, sandbox.Template1Prewarm) = (plain.SceneObject, PinnedIndex, 5);
            (sandbox.Template2, sandbox.Template2Count, sandbox.Template2Prewarm) = (own.SceneObject, RowCount - PinnedIndex, 5);
            (sandbox.targetSnapItemIndex, sandbox.allowSnapTop, sandbox.allowSnapBottom) = (PinnedIndex, true, true);
        });
        ui.PlainSlider(panel, "Position", new(860, 40), new(0, -775)).SceneObject.Add<SliderWrapper>();

        SceneObject shown = Templates.Copy(page, parent, active: true);
        // The handlers are attached to the components of the copy, since those are the ones that
        // the user drags and sees.
        Connect(shown.GetInChildren<SliderWrapper>()!, shown.Get<DebugSandboxController>()!);
        return shown;

        // Shared by both row templates and the templated list, so the three look alike.
        void FillRow(SandboxListItem row, SceneObject card)
        {
            ui.Value(card, "Name", "", TextStyle.Name, new(260, 60), new(70, 2), TextAlignment.MiddleLeft);
            if (showsAvatars)
                row._avatar = ui.PlayerAvatar(card, "Avatar", 92, new(-150, 4), hasFlag: true);
        }
    }

    /// <summary>
    /// The position is recorded at each change, but the sandbox applies it only between the start
    /// and the end of a drag. Outside a drag the list scrolls freely.
    /// </summary>
    private static void Connect(SliderWrapper slider, DebugSandboxController sandbox)
    {
        slider.OnStartDragEvent += _ => sandbox.IsActiveNormPosSlider = true;
        slider.OnEndDragEvent += _ => sandbox.IsActiveNormPosSlider = false;
        slider.CachedSlider.Changed.Add(position => sandbox.NormPosSlider = position);
    }
}
