namespace Engine.Ui;

/// <summary>The space in which a canvas is laid out.</summary>
public enum CanvasMode
{
    /// <summary>The canvas is drawn in screen space, above everything that cameras see.</summary>
    Overlay,

    /// <summary>The canvas lies on a plane in front of a camera and fills its view.</summary>
    Camera,

    /// <summary>Wherever its object is in the world.</summary>
    World,
}
