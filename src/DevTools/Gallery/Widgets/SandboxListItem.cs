using Tilewind.Player;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Lists.Templated;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.DevTools.Gallery.Widgets;

/// <summary>A sandbox row that fits both kinds of list. It shows the avatar and the flag that belong to its index.</summary>
internal sealed class SandboxListItem : LoopScrollListItem, IScrollable
{
    private static readonly string[] s_countries = ["US", "FR", "JP", "BR", "DE", "UA", "KR", "IT", "ES", "PL", "CA"];

    /// <summary>Null in the running game, which has no server for these avatars.</summary>
    [Authored]
    internal AsyncAvatar? _avatar;

    public static AvatarInfo AvatarOf(int index) =>
        new($"https://avatars.invalid/{index}.png", s_countries[index % s_countries.Length]);

    public override void OnInit(int index, object? model)
    {
        base.OnInit(index, model);
        _avatar?.Setup(AvatarOf(index));
    }

    public void InitItem(int itemId) => OnInit(itemId, null);

    public void UninitItem() => _avatar?.ManualStop();
}
