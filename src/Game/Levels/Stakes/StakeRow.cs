/*
 * Keeps one card per stake under its own transform: Show destroys the old cards and copies the
 * template anew, and ShowShare passes its value on to the cards of the last Show. Init must run
 * before Show, which hands the pictures made there to each card.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;

namespace Tilewind.Levels.Stakes;

/// <summary>Shows things at stake side by side. They shrink if there are too many for the room.</summary>
public sealed class StakeRow : QzvComponent
{
    [Authored]
    internal SceneObject _cardTemplate = null!;

    [Authored]
    internal float _cardWidth;

    [Authored]
    internal float _width;

    private readonly List<StakeCard> _cards = [];
    private StakePictures _pictures = null!;

    public void Init(IContext context) => _pictures = new StakePictures(context);

    public void Show(IReadOnlyCollection<LevelStake> stakes)
    {
        _cards.ForEach(static card => card.SceneObject.Destroy());
        _cards.Clear();
        foreach (LevelStake stake in stakes)
        {
            StakeCard card = Templates.Copy(_cardTemplate, Transform, active: true).Get<StakeCard>()!;
            card.SceneObject.Name = stake.Kind.ToString();
            card.Show(stake, _pictures);
            _cards.Add(card);
        }

        float width = stakes.Count * _cardWidth;
        var row = (UiRect)Transform;
        row.SizeDelta = row.SizeDelta with { X = width };
        // With cards 100 wide and room for 300, four cards scale to 300 / 400 = 0.75, while three
        // or fewer keep 1.
        row.LocalScale = new Vector3(width > _width ? _width / width : 1);
    }

    /// <inheritdoc cref="StakeCard.ShowShare"/>
    public void ShowShare(float share) => _cards.ForEach(card => card.ShowShare(share));
}
