using System.Numerics;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.Trivia.Globe;

/// <summary>The globe's world: the ball, and the camera on its rig.</summary>
[Template(Name)]
internal static class GlobeEnvironmentTemplate
{
    public const string Name = "GlobeEnvironment";

    /// <summary>Just below the markers, so that their tips stay on their countries from every side.</summary>
    private const float Radius = 54.5f;

    /// <summary>Turns the map so that the prime meridian lies at yaw 0.</summary>
    private const float MeridianYaw = 90;

    /// <summary>Looking a little above the centre lowers the globe on the screen.</summary>
    private const float CameraPitch = -1.5f;

    private const int Rings = 48;

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.WorldRoot();
        SceneObject earth = ui.Object(root, "Earth");

        // The modal draws the ball through the camera, so neither takes part in the scene's own drawing.
        WorldMesh ball = ui.Object(earth, "Ball").Add<WorldMesh>(static mesh => mesh.Enabled = false);
        (ball.Transform.LocalScale, ball.Transform.LocalRotation) = (new Vector3(Radius), Turns.Look(0, MeridianYaw));
        if (LookPictures.Find("world-map") is { } map)
            ball.SetBall(map, Rings);

        SceneObject rotationPivot = ui.Object(root, "RotationPivot");
        SceneObject positionPivot = ui.Object(rotationPivot, "PositionPivot");
        ViewCamera camera = ui.Object(positionPivot, "Camera")
            .Add<ViewCamera>(static added => (added.Enabled, added.IsPerspective) = (false, true));
        camera.Transform.LocalRotation = Turns.Look(CameraPitch, 180);

        var input = root.Add<GlobeInputController>();
        root.Add<GlobeController>(globe =>
        {
            (globe._globeInputController, globe._mainCamera) = (input, camera);
            (globe._ball, globe._rotationRoot) = (ball, earth.Transform);
            globe._globeRotationController = root.Add<GlobeRotationController>(rig =>
            {
                (rig._globeInputController, rig._camera) = (input, camera);
                (rig._cameraRotationPivot, rig._cameraPositionPivot) = (rotationPivot.Transform, positionPivot.Transform);
            });
        });
        return root;
    }
}
