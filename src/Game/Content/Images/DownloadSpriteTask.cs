/*
 * Downloads one picture and hands it to the receivers that wait for it. Tick checks its input,
 * sends the request and yields each frame until the request is done or the task is aborted. Handle
 * then sorts the outcome: Process turns the data into a sprite and delivers it, while Fail reports
 * an error code to the handlers and usually logs a message.
 */
using System.Collections;
using Engine.Web;
using Tilewind.App.Constants;
using Tilewind.App.Logging;
using Tilewind.Core.Connectivity;

namespace Tilewind.Content.Images;

/// <summary>Downloads a picture, always over HTTPS.</summary>
public sealed class DownloadSpriteTask(string uri, string tag) : ContentTask
{
    private const string HttpPrefix = "http://";
    private const string HttpsPrefix = "https://";
    private const double TimeoutSeconds = 60;
    /// <summary>
    /// 20 &lt;&lt; 20 is 20 × 1,048,576 = 20,971,520 bytes, or 20 MiB.
    /// </summary>
    private const long LongestFileBytes = 20 << 20;

    private readonly string _uri = Secured(uri);
    private readonly string _tag = tag;

    /// <summary>The kinds of failure, whose names are passed to error handlers.</summary>
    public enum ErrorCodes
    {
        None = 0,
        NetworkError = 1,
        HttpError = 2,
        ExceptionError = 3,
        UserAbortedError = 4,
        DataProcessingError = 5,
        InProgressError = 6,
    }

    /// <summary>
    /// Built from the secured address, so the http and https forms of one address count as the same
    /// task if their tags are equal.
    /// </summary>
    public override object Identifier => $"{_uri}_{_tag}";

    /// <summary>Servers of profile pictures, which refuse those of people who have left.</summary>
    private static IEnumerable<string> UrlsToIgnore =>
        new[] { ServiceSettings.Current.SocialPictureServer, ServiceSettings.Current.SocialPictureDomain }
            .Where(static part => part.Length > 0);

    public override IEnumerator Tick()
    {
        if (ResultReceivers.Count == 0 || _uri.Length == 0)
        {
            EngineLog.Error(
                ResultReceivers.Count == 0 ? "No result receivers added to DownloadImageTask" : "No URL is specified");
            ReportError(ErrorCodes.DataProcessingError);
            yield break;
        }

        using var request = new WebRequest(_uri) { TimeoutSeconds = TimeoutSeconds, LongestAnswerBytes = LongestFileBytes };
        request.Send().Forget();
        while (!request.IsDone)
        {
            if (IsAborted)
            {
                request.Abort();
                ReportError(ErrorCodes.UserAbortedError);
                yield break;
            }

            yield return null;
        }

        Handle(request);
    }

    private static string Secured(string uri) => uri.StartsWith(HttpsPrefix, StringComparison.Ordinal)
        ? uri
        : uri.Replace(HttpPrefix, HttpsPrefix, StringComparison.Ordinal);

    private void Handle(WebRequest request)
    {
        switch (request.Result)
        {
            case WebResult.Success:
                Process(request.Data);
                break;
            case WebResult.ConnectionError when !ConnectivityStatusManager.ConnectivityReachable:
                Fail(ErrorCodes.NetworkError, $"Network Error: No Internet Connection ! Url: {_uri}", isLogged: false);
                break;
            case WebResult.ConnectionError:
                Fail(ErrorCodes.NetworkError, $"Network Error: {request.Error} ! Url: {_uri}");
                break;
            // Ends with neither a result nor an error report. UrlsToIgnore drops empty settings,
            // because every string contains the empty one and each 403 or 404 would then match.
            case WebResult.ProtocolError when request.StatusCode is 403 or 404 && UrlsToIgnore.Any(_uri.Contains):
                break;
            case WebResult.ProtocolError:
                Fail(ErrorCodes.HttpError, $"Protocol Error: {request.Error} ! for {_uri}");
                break;
            default:
                Fail(
                    ErrorCodes.DataProcessingError,
                    $"Data Processing Error: {request.Error} , Download Handler Error: {request.Error}, Url: {_uri}");
                break;
        }
    }

    private void Process(byte[] data)
    {
        try
        {
            // Deliver runs inside the try, so an exception from a receiver is also reported as
            // ExceptionError, and the receivers after it get no result.
            if (PictureFile.ToSprite(_uri, data) is { } sprite)
                Deliver(new DownloadSpriteResult(_uri, sprite, _tag, data));
            else
                Fail(ErrorCodes.HttpError, $"Texture deserialization failure ! Url: {_uri}");
        }
        catch (Exception failure)
        {
            Fail(ErrorCodes.ExceptionError, $"Exception: {failure.Message} {failure.StackTrace} ! Url: {_uri}");
        }
    }

    private void Fail(ErrorCodes code, string message, bool isLogged = true)
    {
        if (isLogged)
            QzvDebug.LogError(LogCat.General, message);

        // Handlers receive the member's name as text, such as "NetworkError", so renaming a member
        // of ErrorCodes changes what they see.
        ReportError(code);
    }
}
