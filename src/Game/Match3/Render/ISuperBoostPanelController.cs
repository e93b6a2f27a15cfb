using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render;

public interface ISuperBoostPanelController
{
    /// <summary>Puts a colour bomb on the board when the super boost is full, then goes on; else goes on at once.</summary>
    void UseColorBombAsSuperBoost(Coords? coords, Action onCompleted);
}
