namespace Tilewind.Ui.Themes;

/// <summary>A view that belongs to an event.</summary>
public interface IEventProvider
{
    string GetEventUid();
}
