namespace Tilewind.Content.Images;

/// <summary>Somebody who waits for content.</summary>
public interface IContentResultReciever
{
    void ReceiveResult(IContentResult? result);

    void Unsubscribe();
}
