/*
 * Adds a picture's address and its possibly missing sprite to a tagged content result.
 */
namespace Tilewind.Content.Images;

public interface ISpriteResult : IContentResult
{
    string Uri { get; }

    Sprite? Sprite { get; }
}
