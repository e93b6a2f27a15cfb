namespace Tilewind.Ui.Video;

/// <summary>Shows a web page inside the game.</summary>
public interface IWebView
{
    /// <summary>Raised with the reason when a page cannot be shown.</summary>
    event Action<string>? Failed;

    /// <summary>Raised when the page was opened outside the game instead.</summary>
    event Action? OpenedElsewhere;

    /// <summary>Sets the distances from the edges of the screen, in pixels.</summary>
    void SetMargins(int left, int top, int right, int bottom);

    void SetVisibility(bool isVisible);

    void LoadHtml(string html, string baseUrl);

    void LoadUrl(string url);
}
