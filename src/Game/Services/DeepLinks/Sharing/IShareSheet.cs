namespace Tilewind.Services.DeepLinks.Sharing;

/// <summary>Lets the player pass a link on to somebody.</summary>
public interface IShareSheet
{
    /// <summary>Calls back with whether the link was shared.</summary>
    void Share(string title, string text, string url, Action<bool> completion);
}
