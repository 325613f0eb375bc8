using Viruzurive.Player.Heroes;

namespace Viruzurive.PlayerView.Heroes.Cards;

/// <param name="selectedSkin">The hero himself, or one of his coats.</param>
public delegate void HeroSkinChangedDelegate(IHero selectedSkin);

/// <summary>Lets the player choose a hero's coat.</summary>
public interface IHeroSkinSelector
{
    void ShowFor(string heroId, HeroSkinChangedDelegate? selectedCallback);
}
