namespace Engine.Ui;

/// <summary>Where the content of a canvas lies.</summary>
public enum CanvasMode
{
    /// <summary>On the screen itself, above everything that cameras see.</summary>
    Overlay,

    /// <summary>On a plane before a camera, which it fills.</summary>
    Camera,

    /// <summary>Wherever its object is in the world.</summary>
    World,
}
