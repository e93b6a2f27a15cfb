using Tilewind.App.Startup;

namespace Tilewind.Meta.Collection;

/// <summary>The card collection.</summary>
internal sealed class CollectionFeature : Feature;
