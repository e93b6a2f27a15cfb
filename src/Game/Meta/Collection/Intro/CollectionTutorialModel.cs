using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Collection.Intro;

/// <summary>The page that explains sets, duplicates and wild cards.</summary>
public sealed class CollectionTutorialModel : GenericTutorialModel
{
    public override string ConfigName => CollectionTutorialConfig.Name;
}
