namespace Tilewind.LocalServer.Storage;

/// <summary>Keeps the server's files. The server chooses all names; none comes from a client.</summary>
public interface IServerStore
{
    /// <summary>Null when there is no such file.</summary>
    byte[]? Read(string name);

    /// <summary>After a crash at any moment the file holds either its old or its new content.</summary>
    void Write(string name, byte[] content);

    void Delete(string name);
}
