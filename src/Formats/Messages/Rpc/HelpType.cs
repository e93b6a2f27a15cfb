namespace Tilewind.Formats.Messages.Rpc;

/// <summary>What one player can send to another. The names also stand in other messages.</summary>
public enum HelpType
{
    HelpTypeLife = 0,
}
