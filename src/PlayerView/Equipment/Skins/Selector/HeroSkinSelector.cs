/*
 * Opens the window where a hero's skin is chosen and hands the choice to whoever asked for it.
 * ShowFor fills the window from the model, Connect ties the view's events to the model, and
 * SkinSelected activates the skin and answers the caller.
 */
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.PlayerView.Equipment.Skins.Selector;

public sealed class HeroSkinSelector(IHeroSkinSelectorModel model, IHeroSkinSelectorViewLoader viewLoader)
    : ObjectUnderProfiler,
        IHeroSkinSelector
{
    private readonly KeptView<IHeroSkinSelectorView> window = new(viewLoader.LoadView);
    /// <summary>
    /// Set at each showing and used for one choice at most. While it is null, a selection activates
    /// nothing.
    /// </summary>
    private HeroSkinChangedDelegate? skinChangedCallback;

    public void ShowFor(string heroId, HeroSkinChangedDelegate? selectedCallback) =>
        window.Use(_ => Show(heroId, selectedCallback), Connect);

    private void Show(string heroId, HeroSkinChangedDelegate? selectedCallback)
    {
        skinChangedCallback = selectedCallback;
        window.view!.FillWith(model.GetSkinsInfoFor(heroId));
        window.view.Open();
    }

    private void Connect(IHeroSkinSelectorView view)
    {
        view.OnShowSkinInfo += model.ShowSkinInfo;
        view.OnValidateSkinUnlocked += ValidateSkin;
        view.OnSkinSelected += SkinSelected;
        model.OnSkinInfoUpdated += view.UpdateHeroInfo;
        // The model can outlive the view and would otherwise go on updating a destroyed one.
        view.OnViewDestroyed += () => model.OnSkinInfoUpdated -= view.UpdateHeroInfo;
    }

    private void ValidateSkin(string skinId) => model.CheckSkinUnlocked(skinId, unlocked =>
        {
            if (unlocked)
                window.view?.SelectSkin(skinId);
        });

    private void SkinSelected(string skinId)
    {
        if (skinChangedCallback is not { } callback)
            return;
        // Cleared before the call, so that a callback which opens the window again doesn't lose
        // its new callback.
        skinChangedCallback = null;
        callback(model.ActivateSkin(skinId));
    }
}
