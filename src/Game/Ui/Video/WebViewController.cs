using System.Net;
using System.Numerics;
using Tilewind.App.Audio;
using Tilewind.App.Logging;
using Tilewind.Core.Components;

namespace Tilewind.Ui.Video;

/// <summary>Plays one video at full size in a web view. The game's music is muted while it is shown.</summary>
public sealed class WebViewController : QzvComponent
{
    public const string BlankPage = "about:blank";

    private const string BaseUrl = "https://video.invalid/";

    [Authored]
    internal IWebView _webViewObject = null!;

    /// <summary>Lies behind the web view, which covers exactly its rectangle.</summary>
    [Authored]
    internal UiImage _background = null!;

    [Authored]
    internal SceneObject _loadingIcon = null!;

    private bool _isShown;

    /// <summary>Raised when the video failed or went to the browser, so that nothing is left to see here.</summary>
    public event Action? Abandoned;

    /// <summary>Returns a page that plays the video. It starts muted, because only then may it start by itself.</summary>
    public static string HtmlForVideoRendering(string url) => $$"""
        <!DOCTYPE html>
        <html>
        <body style="margin:0;padding:0;overflow:hidden;background-color:#000000">
        <video id="v" controls autoplay muted playsinline webkit-playsinline
               style="width:100vw;height:100vh" src="{{WebUtility.HtmlEncode(url)}}"></video>
        <script>
        document.addEventListener("DOMContentLoaded", function () {
            var video = document.getElementById("v");
            video.play()
                .then(function () { video.muted = false; video.volume = 0.25; })
                .catch(function (error) { console.warn("Autoplay failed, user gesture required", error); });
        });
        </script>
        </body>
        </html>
        """;

    public void Show(string url)
    {
        ShowView(true);
        _webViewObject.LoadHtml(HtmlForVideoRendering(url), BaseUrl);
    }

    public void Hide()
    {
        _webViewObject.LoadUrl(BlankPage);
        ShowView(false);
    }

    protected override void OnCreated()
    {
        _webViewObject.Failed += OnFailed;
        _webViewObject.OpenedElsewhere += Abandon;

        LayoutRunner.Current.Run();
        UiRect area = _background.Rect;
        Vector2 lowerLeft = Vector2.Round(area.ToScreen(area.Rect.Min));
        Vector2 toUpperRight = GameScreen.Size - Vector2.Round(area.ToScreen(area.Rect.Max));
        _webViewObject.SetMargins((int)lowerLeft.X, (int)toUpperRight.Y, (int)toUpperRight.X, (int)lowerLeft.Y);
        Hide();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Hide();
    }

    private void ShowView(bool isShown)
    {
        if (isShown != _isShown)
            AudioProxy.MuteMusic(isShown);

        _isShown = isShown;
        _webViewObject.SetVisibility(isShown);
        _background.Enabled = isShown;
        _loadingIcon.SetActive(isShown);
    }

    private void OnFailed(string error)
    {
        QzvDebug.LogError(LogCat.Events, "WebView error: " + error);
        Abandon();
    }

    private void Abandon()
    {
        Hide();
        Abandoned?.Invoke();
    }
}
