using Engine.Clips;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Localization;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>The icon and amount of something that the player is about to lose.</summary>
public sealed class OOMGameEventIcon : GameEventIcon
{
    [Authored]
    internal LocalizedTextPro? _localizedTextPro;

    [Authored]
    internal SkeletonView? _figure;

    public void SetupIcon(Sprite? sprite, string text)
    {
        if (sprite is null || ImageRef.OrNull() is not { } image)
            return;

        image.Sprite = sprite;
        SetupIcon(text, refreshForEvent: false);
    }

    /// <param name="text">A text to show, or the id of the event whose picture is shown.</param>
    /// <param name="refreshForEvent">Says which of both it is.</param>
    public void SetupIcon(string text, bool refreshForEvent)
    {
        if (refreshForEvent)
        {
            TryRefreshForGameEvent(text);
        }
        else if (text.Length > 0 && _localizedTextPro.OrNull() is { } label)
        {
            label.ClearText();
            label.SetRawText(text);
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SetFigureEnabled(true);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        SetFigureEnabled(false);
    }

    private void SetFigureEnabled(bool isEnabled)
    {
        if (_figure.OrNull() is { } figure)
            figure.Enabled = isEnabled;
    }
}
