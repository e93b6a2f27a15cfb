namespace Tilewind.Meta.GameEvents;

/// <summary>A timed event whose start and end the player can be reminded of. The texts are localised.</summary>
public interface INotifiableEvents
{
    string Uid { get; }

    string ShortNameText { get; }

    string GetStartNotificationTitle();

    string GetStartNotificationMessage();
}
