using Tilewind.Ui.Modals;

namespace Tilewind.Player;

public partial interface IPlayer
{
    /// <summary>Notes that the player has seen the modal.</summary>
    void MarkAsVisited(ModalsType modalType);
}
