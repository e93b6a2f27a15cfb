using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Ui.Layout;

namespace Engine.Ui;

/// <summary>
/// The root of a part of the interface. The outermost canvas follows the size of the screen; one inside it may have an order of
/// its own.
/// </summary>
public sealed class UiCanvas : DrawRoot
{
    [Authored]
    private CanvasMode _mode;

    [Authored]
    private ViewCamera? _camera;

    [Authored]
    private float _distance = 10;

    public CanvasMode Mode
    {
        get => _mode;
        set
        {
            _mode = value;
            Changed();
        }
    }

    public override ViewCamera? Camera => _mode == CanvasMode.Overlay ? null : ViewingCamera;

    /// <summary>The camera that sees the content where that is not the screen itself; without one, the main camera.</summary>
    public ViewCamera? ViewingCamera
    {
        get => _camera.OrNull() ?? ViewCamera.Main;
        set
        {
            _camera = value;
            Changed();
        }
    }

    /// <summary>How far before its camera the canvas hangs, in world units.</summary>
    public float Distance
    {
        get => _distance;
        set
        {
            _distance = value;
            Changed();
        }
    }

    public UiRect Rect => (UiRect)Transform;

    /// <summary>How many pixels of the screen one unit of the content takes.</summary>
    public float ScaleFactor => SceneObject.Get<UiScaler>()?.ScaleFactor ?? 1;

    /// <summary>True for the canvas that no other one is around.</summary>
    public bool IsOutermost => Transform.Parent?.SceneObject.GetInParents<UiCanvas>() is null;

    /// <summary>Shows the content on the screen itself or before a camera.</summary>
    public void ShowOn(ViewCamera? camera)
    {
        _camera = camera;
        Mode = camera is null ? CanvasMode.Overlay : CanvasMode.Camera;
    }

    /// <summary>Fills the screen, or what the camera sees of it.</summary>
    internal void MatchScreen()
    {
        if (_mode == CanvasMode.World || !IsOutermost)
            return;

        float scale = ScaleFactor;
        Vector2 size = GameScreen.Size / scale;
        if (_mode == CanvasMode.Overlay || ViewingCamera is not { } camera)
        {
            Match(size, new Vector3(GameScreen.Size / 2, 0), Quaternion.Identity, scale);
            return;
        }

        Quaternion turn = camera.Transform.Rotation;
        Vector3 place = camera.Transform.Position + Vector3.Transform(Vector3.UnitZ * _distance, turn);
        Match(size, place, turn, camera.HeightAt(_distance) / size.Y);
    }

    protected override void OnCreated() => MatchScreen();

    protected override void OnEnabled()
    {
        LayoutRunner.Current.Add(this);
        MatchScreen();
    }

    protected override void OnDisabled() => LayoutRunner.Current.Remove(this);

    private void Match(Vector2 size, Vector3 position, Quaternion rotation, float scale)
    {
        UiRect rect = Rect;
        if (rect.Size != size)
            rect.SetSize(size);

        if (rect.Position != position)
            rect.Position = position;

        if (rect.LocalRotation != rotation)
            rect.LocalRotation = rotation;

        if (rect.LocalScale.X != scale)
            rect.LocalScale = new Vector3(scale);
    }

    private void Changed()
    {
        if (!Running)
            return;

        DrawList.NoteOrderChanged();
        MatchScreen();
    }
}
