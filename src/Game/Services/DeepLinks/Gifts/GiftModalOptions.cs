using Tilewind.Ui.Modals;

namespace Tilewind.Services.DeepLinks.Gifts;

/// <summary>How a gift is presented. All texts are plain and final: they are neither text ids nor markup.</summary>
public readonly record struct GiftModalOptions
{
    /// <summary>Called right after the gift is booked, before any modal shows.</summary>
    public Action? Rewarded { get; init; }

    /// <summary>The title of the reward modal; empty for its own.</summary>
    public string? Title { get; init; }

    /// <summary>The subtitle of the reward modal; empty for none.</summary>
    public string? Subtitle { get; init; }

    /// <summary>The title of the claim modal; empty for its own.</summary>
    public string? GiftTitle { get; init; }

    /// <summary>The message in the claim modal.</summary>
    public string? Message { get; init; }

    public ShowMode ShowMode { get; init; }
}
