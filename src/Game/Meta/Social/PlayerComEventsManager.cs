using Tilewind.Core.Extensions;

namespace Tilewind.Meta.Social;

/// <summary>Brings what players send to each other.</summary>
public partial class PlayerComEventsManager
{
    /// <summary>Tells whether the messages could be fetched; without a server there are none.</summary>
    public virtual void GetAllMessages(Action<bool>? callback) => callback?.Invoke(true);
}
