using Tilewind.Formats.Messages.Save;

namespace Tilewind.Player;

public partial interface IPlayer
{
    /// <summary>The record that is saved.</summary>
    PBPlayer PlayerDO { get; }
}
