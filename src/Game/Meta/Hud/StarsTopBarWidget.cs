/*
 * Copies the player's star count into a label each time the widget is enabled; a count that
 * changes in between is not followed here.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Player;
using Tilewind.Ui;

namespace Tilewind.Meta.Hud;

/// <summary>The stars that the player can spend.</summary>
public sealed class StarsTopBarWidget : ContextedUiBehaviour
{
    [Authored]
    internal UiText _starsNumber = null!;

    private IPlayerManager? _playerManager;

    protected override void InitWithContextInternal(IContext context) =>
        _playerManager = context.Resolve<IPlayerManager?>(allowNull: true);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Without a manager or a loaded player the label keeps the text it has.
        if (_playerManager is { Player: not null } manager)
            _starsNumber.Text = manager.StarCount.ToString(CultureInfo.InvariantCulture);
    }
}
