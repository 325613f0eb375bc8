using Viruzurive.Game.Metagame.Heroes;

namespace Viruzurive.Game.Metagame.Equipment.Skins;

/// <param name="selectedSkin">The hero himself, or one of his coats.</param>
public delegate void HeroSkinChangedDelegate(IHero selectedSkin);

/// <summary>Lets the player choose a hero's coat.</summary>
public interface IHeroSkinSelector
{
    void ShowFor(string heroId, HeroSkinChangedDelegate? selectedCallback);
}
