namespace Tilewind.Content.Images;

/// <param name="Data">The picture file as it was received.</param>
public sealed record DownloadSpriteResult(string Uri, Sprite? Sprite, string Tag, byte[] Data) : ISpriteResult;
