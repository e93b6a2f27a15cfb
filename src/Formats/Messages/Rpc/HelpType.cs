namespace Tilewind.Formats.Messages.Rpc;

/// <summary>The kinds of help that players can send each other. Other messages carry these names as text.</summary>
public enum HelpType
{
    HelpTypeLife = 0,
}
