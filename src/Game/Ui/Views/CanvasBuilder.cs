namespace Tilewind.Ui.Views;

/// <summary>Builds the canvases of the interface.</summary>
public static class CanvasBuilder
{
    /// <summary>A full screen: its view sits on the root, which is a canvas of its own.</summary>
    public static SceneObject Screen<TView>(this UiBuilder ui, Action<TView, SceneObject> build)
        where TView : ViewPresenter, new()
    {
        SceneObject root = ui.Root();
        MakeCanvas(root, CanvasOrder.Screen);
        build(root.Add<TView>(), root);
        return root;
    }

    /// <summary>A part of the scene that lies above everything of a lower order.</summary>
    public static SceneObject Canvas(this UiBuilder ui, SceneObject parent, string name, int order)
    {
        SceneObject canvas = ui.Object(parent, name);
        MakeCanvas(canvas, order);
        return canvas;
    }

    private static void MakeCanvas(SceneObject owner, int order)
    {
        owner.Add<UiCanvas>(canvas => (canvas.Order, canvas.OverridesOrder) = (order, true));
        owner.Add<UiScaler>();
    }
}
