namespace Tilewind.Content.Images;

/// <summary>Receives the result of a content task.</summary>
public interface IContentResultReciever
{
    void ReceiveResult(IContentResult? result);

    void Unsubscribe();
}
