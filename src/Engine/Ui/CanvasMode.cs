namespace Engine.Ui;

/// <summary>Where the content of a canvas lies.</summary>
public enum CanvasMode
{
    /// <summary>The canvas is drawn in screen space, above everything that cameras see.</summary>
    Overlay,

    /// <summary>The canvas lies on a plane in front of a camera and fills its view.</summary>
    Camera,

    /// <summary>Wherever its object is in the world.</summary>
    World,
}
