/*
 * Gives SdbRewardController its view type, adding nothing to IViewPresenter.
 */
using Tilewind.Ui.Views;

namespace Tilewind.Meta.DiscoBalls;

public interface ISdbRewardViewPresenter : IViewPresenter;
