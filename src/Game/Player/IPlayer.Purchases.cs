namespace Tilewind.Player;

public partial interface IPlayer
{
    /// <summary>The player has bought something.</summary>
    bool IsPayer { get; }

    /// <summary>The player has bought much.</summary>
    bool IsWhale { get; }
}
