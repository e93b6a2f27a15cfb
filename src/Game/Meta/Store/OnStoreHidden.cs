using Tilewind.App.Messages;

namespace Tilewind.Meta.Store;

/// <summary>The store was closed.</summary>
public sealed class OnStoreHidden : Message;
