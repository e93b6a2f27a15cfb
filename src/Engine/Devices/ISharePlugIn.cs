namespace Engine.Devices;

/// <summary>A phone's way into another app that can send messages or pictures.</summary>
public interface ISharePlugIn
{
    bool IsAvailable { get; }

    void SendMessage(string message);

    void SharePicture(string path);
}
