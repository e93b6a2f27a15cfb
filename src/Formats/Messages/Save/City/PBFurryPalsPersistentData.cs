using Tilewind.Formats.Wire;

namespace Tilewind.Formats.Messages.Save.City;

/// <summary>Animals that were delivered to the player. No feature uses them any more.</summary>
[Message]
public partial class PBFurryPalsPersistentData
{
    [Field(1)] public Dictionary<string, FurryPalsState?> FurryPalsStates { get; set; } = [];
    [Field(2)] public long AnimalDeliveryStartTimeUtc { get; set; } = -1;
    [Field(3)] public string? WaitingAnimalUid { get; set; }
    [Field(4)] public long LastReminderUtcTime { get; set; }
}
