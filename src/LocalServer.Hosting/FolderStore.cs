using Engine.Storage;
using Tilewind.LocalServer.Storage;

namespace Tilewind.LocalServer.Hosting;

/// <summary>Keeps the server's files in one folder, which is made by the first write.</summary>
/// <remarks>On a full or read-only disk the server goes on from memory; see <see cref="LastingFiles"/>.</remarks>
public sealed class FolderStore(string folder) : IServerStore
{
    public byte[]? Read(string name) => LastingFiles.Read(PathOf(name));

    public void Write(string name, byte[] content) => LastingFiles.Write(PathOf(name), content);

    public void Delete(string name) => LastingFiles.Delete(PathOf(name));

    private string PathOf(string name) => Path.Combine(folder, name);
}
