using Tilewind.Meta.Flow;

namespace Tilewind.Levels.SideMap;

/// <summary>What the player sees of an event's own map.</summary>
public interface ISideMapViewPresenter : IFlowActionsScreenViewPresenter;
