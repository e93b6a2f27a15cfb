namespace Tilewind.Ui.Rewards;

/// <summary>The places of the items of one reward layout.</summary>
[AuthoredRecord]
public sealed class TransformListWrapper
{
    [field: Authored]
    public List<Transform> Transforms { get; set; } = [];
}
