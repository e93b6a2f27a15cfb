using Tilewind.Core.Components;
using Tilewind.Ui.Localization;

namespace Tilewind.Levels.Stakes;

/// <summary>The picture of a thing at stake, with its amount or its name.</summary>
public sealed class StakeCard : QzvComponent
{
    [Authored]
    internal UiImage _picture = null!;

    [Authored]
    internal UiText _amount = null!;

    /// <summary>Names a thing that has no amount. Null where there is no room for it.</summary>
    [Authored]
    internal LocalizedTextPro? _name;

    private LevelStake _stake = null!;

    public void Show(LevelStake stake, StakePictures pictures)
    {
        _stake = stake;
        ShowPicture(StakePictures.Find(stake.Kind));
        _amount.Text = stake.Format(stake.Amount);
        _name?.SceneObject.SetActive(_amount.Text.Length == 0);
        _name?.SetTextId(stake.Kind == LevelStakeKind.SuperDiscoBall ? "OOM_SUPER_PINWHEEL" : "OOM_GIFTS");
        ShowWhenLoadedAsync(pictures.LoadAsync(stake)).Forget();
    }

    /// <summary>Shows a part of the amount.</summary>
    /// <param name="share">From 0 to 1.</param>
    public void ShowShare(float share) =>
        _amount.Text = _stake.Format((int)MathF.Round(_stake.Amount * share, MidpointRounding.ToEven));

    private async Task ShowWhenLoadedAsync(Task<Sprite?> loading)
    {
        if (await loading is { } picture && _picture.IsAlive())
            ShowPicture(picture);
    }

    private void ShowPicture(Sprite? picture) => (_picture.Sprite, _picture.Enabled) = (picture, picture is not null);
}
