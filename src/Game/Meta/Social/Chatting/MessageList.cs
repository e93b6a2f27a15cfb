using System.Numerics;
using Tilewind.Backend.Chat;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A scrolling column of message views, with the templates that they are made from.</summary>
/// <remarks>Views set their own height. The list stacks them, and switches off those that are out of sight.</remarks>
public sealed class MessageList : QzvComponent
{
    private const float Spacing = 22;

    private readonly List<MessageView> _views = [];

    [Authored]
    private UiScrollView _scrollRect = null!;

    [Authored]
    private MessageView[] _templates = null!;

    private int _refreshedSecond;

    /// <summary>From top to bottom.</summary>
    public IReadOnlyList<MessageView> Views => _views;

    /// <summary>Makes a view that is not placed until <see cref="Arrange"/> runs.</summary>
    /// <param name="index">Null appends it.</param>
    public T Add<T>(int? index = null)
        where T : MessageView
    {
        T view = Templates.Copy(_templates.OfType<T>().First(), _scrollRect.Content, active: true);
        _views.Insert(index ?? _views.Count, view);
        return view;
    }

    /// <summary>The message's own view, or null. A confirmed placeholder is the same object under a new id.</summary>
    public MessageView? Find(ChatMessage message) => _views.Find(view => view.Message.Id == message.Id);

    /// <summary>Removes all views of a message. If it began a sender's run of messages, the next one shows the sender.</summary>
    public void Remove(ChatMessage message)
    {
        for (int i; (i = _views.FindIndex(view => view.Message.Id == message.Id)) >= 0;)
        {
            MessageView removed = _views[i];
            _views.RemoveAt(i);
            if (_views.ElementAtOrDefault(i) is { IsHeadless: true } next && !removed.IsHeadless)
                next.Setup(next.Message, isHeadless: false);

            removed.HideAndDestroy();
        }

        Arrange();
    }

    public void Clear()
    {
        _views.Clear();
        _scrollRect.ClearRows();
    }

    /// <summary>Stacks the views. A list that was at its end stays there.</summary>
    public void Arrange()
    {
        UiRect content = _scrollRect.Content!;
        bool isAtEnd = content.AnchoredPosition.Y >= content.SizeDelta.Y - _scrollRect.View.Size.Y - 1;
        float top = Spacing;
        foreach (MessageView view in _views)
        {
            view.Transform.PlaceAt((TeamLook.RecessWidth - TeamLook.RowWidth) / 2, top, TeamLook.RowWidth, view.Height);
            top += view.Height + Spacing;
        }

        content.SizeDelta = new Vector2(TeamLook.RecessWidth, Math.Max(top, _scrollRect.View.Size.Y));
        if (isAtEnd && !_scrollRect.IsDragging)
            ScrollToBottom();
    }

    /// <summary>Stacks the views after one was put on top, without moving those that the player is reading.</summary>
    public void ArrangeKeepingPosition()
    {
        UiRect content = _scrollRect.Content!;
        float scrolled = content.AnchoredPosition.Y + _views[0].Height + Spacing;
        Arrange();
        content.AnchoredPosition = new Vector2(0, Math.Min(scrolled, content.SizeDelta.Y - _scrollRect.View.Size.Y));
    }

    public void ScrollToBottom()
    {
        _scrollRect.StopMovement();
        _scrollRect.Content!.AnchoredPosition = new Vector2(0, _scrollRect.Content.SizeDelta.Y - _scrollRect.View.Size.Y);
    }

    public void ScrollToTop() => _scrollRect.Content!.AnchoredPosition = Vector2.Zero;

    internal static MessageList Build(UiBuilder ui, SceneObject parent, float height, float y)
    {
        UiImage window = ui.Image(parent, "Messages", null, new(TeamLook.RecessWidth, height), new(0, y));
        window.Color = Tint.Clear;
        SceneObject root = window.SceneObject;
        root.Add<UiClip>();
        var content = (UiRect)ui.Object(root, "Content").Transform;
        content.PlaceAt(0, 0, TeamLook.RecessWidth, height);
        return root.Add<MessageList>(list =>
        {
            list._scrollRect = root.Add<SingleTouchScrollRect>();
            (list._scrollRect.Content, list._scrollRect.Horizontal) = (content, false);
            list._templates =
            [
                BaseMessageView.Build(ui, root), SystemMessageView.Build(ui, root), AskForLivesView.Build(ui, root),
                GiftMessageView.Build(ui, root), TeamEventMessageView.Build(ui, root),
            ];
        });
    }

    protected override void OnLateFrame()
    {
        bool isNewSecond = _refreshedSecond != (int)FrameTime.Now;
        _refreshedSecond = (int)FrameTime.Now;
        (float scrolled, float windowHeight) = (_scrollRect.Content!.AnchoredPosition.Y, _scrollRect.View.Size.Y);
        foreach (MessageView view in _views)
        {
            float top = -((UiRect)view.Transform).AnchoredPosition.Y - scrolled;
            view.SetVisible(top < windowHeight && top + view.Height > 0);
            if (isNewSecond && view.IsVisible)
                view.SetupTimestamp();
        }
    }
}
