using Engine.Storage;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Hosting;

/// <summary>Keeps the server's files in one folder, which is made by the first write.</summary>
public sealed class FolderStore(string folder) : IServerStore
{
    public byte[]? Read(string name) => File.Exists(PathOf(name)) ? File.ReadAllBytes(PathOf(name)) : null;

    public void Write(string name, byte[] content) => SafeFile.Write(PathOf(name), content);

    public void Delete(string name) => File.Delete(PathOf(name));

    private string PathOf(string name) => Path.Combine(folder, name);
}
