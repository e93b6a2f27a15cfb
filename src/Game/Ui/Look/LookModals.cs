using System.Numerics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Look;

/// <summary>Builds complete modals and their frames.</summary>
public static class LookModals
{
    private const float RibbonMargin = 330;

    /// <summary>The title on the ribbon of a panel, for modals that change it.</summary>
    public static LocalizedTextPro TitleOf(SceneObject panel) =>
        panel.Transform.Find("Ribbon/Title")!.SceneObject.Get<LocalizedTextPro>()!;

    /// <summary>Adds a column whose visible children determine the panel's height.</summary>
    /// <param name="margin">What the panel is higher than its parts.</param>
    /// <param name="drop">How far they lie below the middle, to leave room for the ribbon.</param>
    public static SceneObject FittedColumn(
        this UiBuilder ui, SceneObject panel, float width, float spacing, float margin, float drop)
    {
        var rect = (UiRect)panel.Transform;
        SceneObject column = ui.Object(panel, "Content", new Vector2(width, rect.SizeDelta.Y - margin), new Vector2(0, -drop));
        column.Add<UiColumn>(added => (added.Spacing, added.Alignment) = (spacing, Alignment.MiddleCenter));
        column.Add<UiFitContent>(static fit => fit.Height = FitMode.Preferred);
        column.Add<PanelHeight>(height => (height._panel, height._margin) = (rect, margin));
        return column;
    }

    /// <summary>Lets a panel end above its foot until a part of the foot shows; see <see cref="PanelFoot"/>.</summary>
    /// <param name="footHeight">How much lower the panel is without its foot.</param>
    /// <param name="body">Gets all other parts. Places on it and on the foot count from the middle of the full panel.</param>
    public static PanelFoot PanelWithFoot(this UiBuilder ui, SceneObject panel, float footHeight, out SceneObject body)
    {
        var rect = (UiRect)panel.Transform;
        body = ui.Object(panel, "Body", rect.SizeDelta);
        var bodyRect = (UiRect)body.Transform;
        bodyRect.AnchorMin = bodyRect.AnchorMax = new Vector2(0.5f, 1);
        bodyRect.AnchoredPosition = new Vector2(0, rect.SizeDelta.Y / -2);
        SceneObject foot = ui.Object(body, "Foot", rect.SizeDelta);
        UiGroup group = foot.Add<UiGroup>();
        return foot.Add<PanelFoot>(added => (added._panel, added._group, added._height) = (rect, group, footHeight));
    }

    /// <summary>
    /// A modal with a dimmer, a panel, a title and a close button. Its view sits on the root and gets the button.
    /// </summary>
    /// <param name="build">Fills the panel; places count from its middle.</param>
    public static SceneObject Modal<TView>(
        this UiBuilder ui,
        string titleId,
        Vector2 size,
        Action<TView, SceneObject> build,
        PanelKind kind = PanelKind.Normal,
        Vector2? at = null)
        where TView : Component, new()
    {
        SceneObject root = ui.Root();
        TView view = root.Add<TView>();
        UiImage dimmer = ui.Dimmer(root);
        UiImage panel = ui.Panel(root, "Panel", size, at, kind);
        UiGroup group = panel.SceneObject.Add<UiGroup>();
        float width = Math.Clamp(size.X - RibbonMargin, 360, 640);
        Transform? ribbon = titleId.Length == 0 ? null : ui.Ribbon(panel.SceneObject, titleId, width, kind).Transform.Parent;
        UiButton close = ui.CloseButton(panel.SceneObject);
        if (view is ViewPresenter presenter)
            presenter.CloseButton ??= close;

        // The ribbon and the close button overlap what lies on the panel.
        build(view, panel.SceneObject);
        ribbon?.MoveToFront();
        close.Transform.MoveToFront();
        root.Add<ModalMotion>(motion => (motion._dimmer, motion._panel, motion._ribbon) = (dimmer, group, ribbon as UiRect));
        return root;
    }
}
