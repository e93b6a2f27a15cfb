using System.Text;

namespace Engine.Content;

/// <summary>The unchanged bytes of a file from a bundle.</summary>
public sealed record TextAsset(string Name, byte[] Bytes)
{
    public string Text => Encoding.UTF8.GetString(Bytes);
}
