using System.Net;
using Engine.Devices;

namespace Tilewind.Ui.Video;

/// <summary>The web view of a desktop: it plays a page's clip, and leaves the web to the browser.</summary>
public sealed class DesktopWebView : Component, IWebView
{
    private const string SourceStart = "src=\"";

    /// <summary>Its object is the visible part of the view.</summary>
    [Authored]
    internal ClipVideoPlayer _player = null!;

    public event Action<string>? Failed
    {
        add => _player.Failed += value;
        remove => _player.Failed -= value;
    }

    public event Action? OpenedElsewhere;

    /// <summary>The view is part of the interface and keeps the rectangle that its template gives it.</summary>
    public void SetMargins(int left, int top, int right, int bottom)
    {
    }

    public void SetVisibility(bool isVisible) => _player.SceneObject.SetActive(isVisible);

    /// <summary>Loads the first source that the page names.</summary>
    public void LoadHtml(string html, string baseUrl) =>
        LoadUrl(html.Split(SourceStart, 2) is [_, var rest] ? WebUtility.HtmlDecode(rest.Split('"')[0]) : baseUrl);

    public void LoadUrl(string url)
    {
        _player.Url = url;
        if (url == WebViewController.BlankPage)
            return;

        if (ClipVideoPlayer.IsClip(url))
            _player.Play();
        else if (OtherPrograms.Open(url))
            OpenedElsewhere?.Invoke();
        else
            _player.Prepare();
    }
}
