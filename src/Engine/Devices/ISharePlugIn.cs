namespace Engine.Devices;

/// <summary>Shares messages or pictures through another app on a phone.</summary>
public interface ISharePlugIn
{
    bool IsAvailable { get; }

    void SendMessage(string message);

    void SharePicture(string path);
}
