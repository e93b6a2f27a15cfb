using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;

namespace Tilewind.Debug.Boards;

/// <summary>Lets titles over the board pass at once, and keeps effects that cover it on the board itself.</summary>
internal sealed class StageOverlays(Transform layer) : IOverlaysRenderer
{
    public Transform GetOverlayLayer(ContainerType containerType) => layer;

    public void LoadOverlay(string overlayKey)
    {
    }

    public void LoadAndLaunchOverlay(string overlayName, Action<IOverlayEffect> onLaunched) =>
        onLaunched(StandIn.For<IOverlayEffect>());
}
