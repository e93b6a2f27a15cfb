using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races.Looks;

namespace Tilewind.Meta.TeamEvents.Looks;

/// <summary>The van at the size of its rig, whose clips move it in the units of the co-op's scene.</summary>
[Template(RoadTripLook.Uid + "_" + GameEventResKeys.MainObject)]
internal static class RoadTripVanTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Root("Van", new(160, 128)).AddFigure(RoadTripLook.Van, "").SceneObject;
}
