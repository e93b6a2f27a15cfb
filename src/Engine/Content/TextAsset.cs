using System.Text;

namespace Engine.Content;

/// <summary>A file that came with a bundle, as it stands there.</summary>
public sealed record TextAsset(string Name, byte[] Bytes)
{
    public string Text => Encoding.UTF8.GetString(Bytes);
}
