namespace Tilewind.App;

/// <summary>Opens web pages outside the game.</summary>
public interface IUrlOpener
{
    /// <summary>Does nothing without an address.</summary>
    void OpenUrl(string? url);
}
