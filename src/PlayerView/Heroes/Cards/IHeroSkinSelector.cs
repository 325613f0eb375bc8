using Viruzurive.Player.Heroes;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <param name="selectedSkin">The chosen look: the hero himself, or one of his skins.</param>
public delegate void HeroSkinChangedDelegate(IHero selectedSkin);

/// <summary>Lets the player choose a hero's coat.</summary>
public interface IHeroSkinSelector
{
    void ShowFor(string heroId, HeroSkinChangedDelegate? selectedCallback);
}
