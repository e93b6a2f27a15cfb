namespace Tilewind.App;

/// <summary>Opens web pages outside the game.</summary>
public interface IUrlOpener
{
    /// <summary>Opens the address. Does nothing if there is none.</summary>
    void OpenUrl(string? url);
}
