namespace Tilewind.Content.Images;

/// <summary>Something that was loaded under a tag.</summary>
public interface IContentResult
{
    string Tag { get; }
}
