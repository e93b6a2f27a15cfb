using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

public interface ISuperBoostPanelController
{
    /// <summary>
    /// Places a colour bomb if the super boost is full. The callback runs afterwards, or at once if it is not full.
    /// </summary>
    void UseColorBombAsSuperBoost(Coords? coords, Action onCompleted);
}
