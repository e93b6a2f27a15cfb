namespace Engine.Ui.Layout;

/// <summary>The order inside the layout step of a frame.</summary>
public static class LayoutOrder
{
    /// <summary>Canvases take the size of the screen.</summary>
    public const int Canvases = 0;

    public const int Groups = 10;
}
