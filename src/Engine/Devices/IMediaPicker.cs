namespace Engine.Devices;

/// <summary>A phone's own gallery of pictures and videos.</summary>
public interface IMediaPicker
{
    /// <summary>An earlier request has not been answered yet.</summary>
    bool IsBusy { get; }

    MediaPermission CheckPermission();

    void RequestPermission(Action<MediaPermission> onAnswer);

    /// <summary>Opens the system's settings for this app, where the phone allows that.</summary>
    void OpenSettings();

    /// <param name="onPicked">Receives the file's path, which is empty if the player cancels.</param>
    void Pick(Action<string> onPicked);

    MediaKind KindOf(string path);

    VideoProperties ReadVideo(string path);
}
