namespace Viruzurive.Player.Heroes.Commands;

/// <summary>
/// Describes what a spell does. With a hero, the text has the numbers that he reaches; without one, those of the spell itself.
/// </summary>
public interface ICommandDescriptionInterpreter
{
    /// <param name="might">The hero's might in battle.</param>
    string Translate(IHeroCommand command, int might, IHero hero, bool useInventory);
    string TranslateWithPrice(IHeroCommand command, int might, IHero hero, bool useInventory);
    string TranslateWithPriceNewLine(IHeroCommand command, int might, IHero hero, bool useInventory);
    string Translate(IHeroCommand command);
    string TranslateWithPrice(IHeroCommand command);
    string TranslateWithPriceNewLine(IHeroCommand command);
    string TranslateUpgradeCost(IHeroCommand command);
}
