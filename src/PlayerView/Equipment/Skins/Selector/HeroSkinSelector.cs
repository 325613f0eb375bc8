using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.PlayerView.Equipment.Skins.Selector;

public sealed class HeroSkinSelector(IHeroSkinSelectorModel model, IHeroSkinSelectorViewLoader viewLoader) : ObjectUnderProfiler, IHeroSkinSelector
{
    private IHeroSkinSelectorView? view;
    private HeroSkinChangedDelegate? skinChangedCallback;

    public void ShowFor(string heroId, HeroSkinChangedDelegate? selectedCallback)
    {
        if (view is not null)
        {
            Show(heroId, selectedCallback);
            return;
        }
        viewLoader.LoadView(loaded =>
        {
            if (loaded is null) return;
            if (view is null) Connect(view = loaded);
            Show(heroId, selectedCallback);
        });
    }

    private void Show(string heroId, HeroSkinChangedDelegate? selectedCallback)
    {
        skinChangedCallback = selectedCallback;
        view!.FillWith(model.GetSkinsInfoFor(heroId));
        view.Open();
    }

    private void Connect(IHeroSkinSelectorView view)
    {
        view.OnShowSkinInfo += model.ShowSkinInfo;
        view.OnValidateSkinUnlocked += ValidateSkin;
        view.OnSkinSelected += SkinSelected;
        view.OnViewDestroyed += ViewDestroyed;
        model.OnSkinInfoUpdated += view.UpdateHeroInfo;
    }

    private void ViewDestroyed()
    {
        if (view is null) return;
        view.OnShowSkinInfo -= model.ShowSkinInfo;
        view.OnValidateSkinUnlocked -= ValidateSkin;
        view.OnSkinSelected -= SkinSelected;
        view.OnViewDestroyed -= ViewDestroyed;
        model.OnSkinInfoUpdated -= view.UpdateHeroInfo;
        view = null;
    }

    private void ValidateSkin(string skinId) => model.CheckSkinUnlocked(skinId, unlocked =>
    {
        if (unlocked) view?.SelectSkin(skinId);
    });

    private void SkinSelected(string skinId)
    {
        if (skinChangedCallback is not { } callback) return;
        skinChangedCallback = null;
        callback(model.ActivateSkin(skinId));
    }
}
