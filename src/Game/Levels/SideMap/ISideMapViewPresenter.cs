using Tilewind.Meta.Flow;

namespace Tilewind.Levels.SideMap;

/// <summary>The view of an event's side map.</summary>
public interface ISideMapViewPresenter : IFlowActionsScreenViewPresenter;
