using System.Numerics;
using Engine.Motion;
using Tilewind.Backend.Chat;
using Tilewind.Core.Components;
using Tilewind.Meta.Social.TeamScreen;

namespace Tilewind.Meta.Social.Chatting;

/// <summary>A scrolling column of message views, with the templates that they are made from.</summary>
/// <remarks>Views set their own height. The list stacks them, and switches off those that are out of sight.</remarks>
public sealed class MessageList : QzvComponent
{
    private const float Spacing = 22;
    private const double GlideSeconds = 0.3;

    private readonly List<IMessageView> _views = [];

    [Authored]
    private UiScrollView _scrollRect = null!;

    [Authored]
    private MessageView[] _templates = null!;

    private int _refreshedSecond;

    /// <summary>Something asked for the end of the list while it was locked.</summary>
    private bool _isEndAwaited;

    /// <summary>From top to bottom.</summary>
    public IReadOnlyList<IMessageView> Views => _views;

    /// <summary>The parent of the views.</summary>
    public UiRect Root => _scrollRect.Content!;

    public float WindowHeight => _scrollRect.View.Size.Y;

    /// <summary>How far the top of the list lies above the top of the window.</summary>
    public float ScrollOffset
    {
        get => Root.AnchoredPosition.Y;
        set => Root.AnchoredPosition = new Vector2(0, value);
    }

    /// <summary>A locked list moves only through <see cref="ScrollOffset"/>, which may then lie beyond its ends.</summary>
    /// <remarks>If a message has arrived meanwhile, the list glides to its end once it is unlocked.</remarks>
    public bool IsLocked
    {
        get => !_scrollRect.Enabled;
        set
        {
            _scrollRect.Enabled = !value;
            if (!value && _isEndAwaited)
                GlideToBottom(from: ScrollOffset);
        }
    }

    private float EndOffset => Root.SizeDelta.Y - WindowHeight;

    /// <summary>How far a view's top lies below the top of the list.</summary>
    public static float TopOf(IMessageView view) => -view.RectTransform.AnchoredPosition.Y;

    public T TemplateOf<T>()
        where T : MessageView =>
        _templates.OfType<T>().First();

    /// <summary>Makes a view that is not placed until <see cref="Arrange"/> runs.</summary>
    /// <param name="index">Null appends it.</param>
    public T Add<T>(int? index = null)
        where T : MessageView =>
        Insert(Templates.Copy(TemplateOf<T>(), Root, active: true), index);

    /// <summary>Like <see cref="Add"/>, for a view that lies under <see cref="Root"/> already.</summary>
    public T Insert<T>(T view, int? index = null)
        where T : MessageView
    {
        view.SetupLayoutRefreshCallback(Arrange);
        _views.Insert(index ?? _views.Count, view);
        return view;
    }

    /// <summary>The message's own view, or null. A confirmed placeholder is the same object under a new id.</summary>
    public MessageView? Find(ChatMessage message) => _views.Find(view => view.Message.Id == message.Id) as MessageView;

    /// <summary>Removes all views of a message, without moving those that the player is reading.</summary>
    /// <remarks>If it began a sender's run of messages, the next one shows the sender.</remarks>
    public void Remove(ChatMessage message)
    {
        bool wasAbove = false;
        float distanceToEnd = Root.SizeDelta.Y - ScrollOffset;
        while (Find(message) is { } removed)
        {
            wasAbove |= TopOf(removed) + removed.Height <= ScrollOffset;
            int index = _views.IndexOf(removed);
            _views.RemoveAt(index);
            if (_views.ElementAtOrDefault(index) is MessageView { IsHeadless: true } next && !removed.IsHeadless)
                next.Setup(next.Message, isHeadless: false);
            removed.HideAndDestroy();
        }

        Arrange();
        if (wasAbove)
            ScrollOffset = Math.Max(0, Root.SizeDelta.Y - distanceToEnd);
    }

    /// <summary>Discards the views, also those that are still fading out. The idle views of a pool stay.</summary>
    public void Clear()
    {
        _views.Clear();
        foreach (Transform row in Root.Children.Where(static row => row.SceneObject.ActiveSelf).ToArray())
            row.SceneObject.Get<MessageView>()!.Discard();
        ScrollToTop();
    }

    /// <summary>Stacks the views. A list that was at its end stays there.</summary>
    public void Arrange()
    {
        bool isAtEnd = ScrollOffset >= EndOffset - 1;
        float top = Spacing;
        foreach (IMessageView view in _views)
        {
            view.RectTransform.PlaceAt((TeamLook.RecessWidth - TeamLook.RowWidth) / 2, top, TeamLook.RowWidth, view.Height);
            top += view.Height + Spacing;
        }

        Root.SizeDelta = new Vector2(TeamLook.RecessWidth, Math.Max(top, WindowHeight));
        if (isAtEnd && !_scrollRect.IsDragging)
            ScrollTo(EndOffset);
    }

    /// <summary>Stacks the views after one was put on top, without moving those that the player is reading.</summary>
    public void ArrangeKeepingPosition()
    {
        float offset = ScrollOffset + _views[0].Height + Spacing;
        Arrange();
        ScrollOffset = Math.Min(offset, EndOffset);
    }

    public void ScrollToBottom()
    {
        _isEndAwaited = IsLocked;
        ScrollTo(EndOffset);
    }

    /// <summary>Scrolls to the end, by no more than a window's height. The player can stop it.</summary>
    /// <param name="from">Where it begins, since a list that was at its end has jumped to the new one.</param>
    public void GlideToBottom(float from)
    {
        _isEndAwaited = IsLocked;
        if (IsLocked)
            return;

        ScrollTo(Math.Clamp(from, EndOffset - WindowHeight, EndOffset));
        (float start, Tween? glide) = (ScrollOffset, null);
        glide = Tweens.Value(0, 1, GlideSeconds, Move, _scrollRect).WithEase(Ease.OutCubic);

        void Move(float share)
        {
            if (IsLocked || _scrollRect.IsDragging)
                glide?.Stop();
            else
                ScrollOffset = float.Lerp(start, EndOffset, share);
        }
    }

    public void ScrollToTop() => ScrollTo(0);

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
                GiftMessageView.Build<IAPSharedMessageView>(ui, root),
                GiftMessageView.Build<CommunityGiftMessageView>(ui, root),
                TeamEventMessageView.Build<TeamCoopMessageView>(ui, root),
                TeamEventMessageView.Build<TeamVsTeamMessageView>(ui, root),
            ];
        });
    }

    protected override void OnLateFrame()
    {
        bool isNewSecond = _refreshedSecond != (int)FrameTime.Now;
        _refreshedSecond = (int)FrameTime.Now;
        (float offset, float windowHeight) = (ScrollOffset, WindowHeight);
        foreach (IMessageView view in _views)
        {
            float top = TopOf(view) - offset;
            view.SetVisible(top < windowHeight && top + view.Height > 0);
            if (isNewSecond && view is MessageView { IsVisible: true } seen)
                seen.SetupTimestamp();
        }
    }

    private void ScrollTo(float offset)
    {
        if (IsLocked)
            return;

        _scrollRect.StopTweens();
        _scrollRect.StopMovement();
        ScrollOffset = offset;
    }
}
