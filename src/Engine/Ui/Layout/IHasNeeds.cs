namespace Engine.Ui.Layout;

/// <summary>Content that knows how much room it would like, such as a text.</summary>
public interface IHasNeeds
{
    /// <summary>Heights are asked for when the width is final.</summary>
    Needs NeedsAlong(Axis axis);
}
