using System.Numerics;
using Engine.Loop;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>Sees the world along its own z axis, flat or in perspective.</summary>
public class ViewCamera : Component
{
    private static readonly ProcessValue<List<ViewCamera>> s_all = ProcessValue<List<ViewCamera>>.MadeBy(static () => []);

    /// <summary>The camera that sees whatever no canvas gave another one: the one that was enabled first.</summary>
    public static ViewCamera? Main => s_all.Value.Count == 0 ? null : s_all.Value[0];

    /// <summary>Enabled cameras in drawing order.</summary>
    public static IReadOnlyList<ViewCamera> All => s_all.Value;

    /// <summary>True for a perspective projection, false for an orthographic one.</summary>
    [field: Authored]
    public bool IsPerspective { get; set; }

    /// <summary>Half the height that a flat camera sees, in world units.</summary>
    [field: Authored]
    public float HalfHeight { get; set; } = 5;

    /// <summary>The upright angle that a perspective camera sees, in degrees.</summary>
    [field: Authored]
    public float FieldOfView { get; set; } = 60;

    [field: Authored]
    public float NearPlane { get; set; } = 0.3f;

    [field: Authored]
    public float FarPlane { get; set; } = 1000;

    public float Aspect => GameScreen.Width / GameScreen.Height;

    /// <summary>The matrix from world space to view space, which runs from -1 to 1 on both axes.</summary>
    public Matrix4x4 WorldToView
    {
        get
        {
            Quaternion rotation = Transform.Rotation;
            Matrix4x4 look = Matrix4x4.CreateLookToLeftHanded(
                Transform.Position,
                Vector3.Transform(Vector3.UnitZ, rotation),
                Vector3.Transform(Vector3.UnitY, rotation));
            return look * Projection;
        }
    }

    private Matrix4x4 Projection => IsPerspective
        ? Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * MathF.PI / 180, Aspect, NearPlane, FarPlane)
        : Matrix4x4.CreateOrthographicLeftHanded(HalfHeight * 2 * Aspect, HalfHeight * 2, NearPlane, FarPlane);

    /// <summary>How much of the world it sees from bottom to top at a distance.</summary>
    public float HeightAt(float distance) =>
        IsPerspective ? 2 * distance * MathF.Tan(FieldOfView * MathF.PI / 360) : HalfHeight * 2;

    /// <summary>Pixels of the screen from its lower left corner; z is the depth from 0 near to 1 far.</summary>
    public Vector3 WorldToScreen(Vector3 world)
    {
        Vector4 seen = Vector4.Transform(new Vector4(world, 1), WorldToView);
        Vector3 view = new Vector3(seen.X, seen.Y, seen.Z) / (seen.W == 0 ? 1 : seen.W);
        return new Vector3((view.X + 1) / 2 * GameScreen.Width, (view.Y + 1) / 2 * GameScreen.Height, view.Z);
    }

    public ViewRay ScreenRay(Vector2 screenPoint)
    {
        if (!Matrix4x4.Invert(WorldToView, out Matrix4x4 viewToWorld))
            return new ViewRay(Transform.Position, Vector3.UnitZ);

        Vector2 view = (screenPoint / GameScreen.Size * 2) - Vector2.One;
        Vector3 near = ToWorld(new Vector3(view, 0), viewToWorld);
        Vector3 far = ToWorld(new Vector3(view, 1), viewToWorld);
        return new ViewRay(near, Vector3.Normalize(far - near));
    }

    protected override void OnEnabled()
    {
        s_all.Value.Add(this);
        DrawList.NoteOrderChanged();
    }

    protected override void OnDisabled()
    {
        s_all.Value.Remove(this);
        DrawList.NoteOrderChanged();
    }

    private static Vector3 ToWorld(Vector3 view, in Matrix4x4 viewToWorld)
    {
        Vector4 world = Vector4.Transform(new Vector4(view, 1), viewToWorld);
        return new Vector3(world.X, world.Y, world.Z) / world.W;
    }
}
