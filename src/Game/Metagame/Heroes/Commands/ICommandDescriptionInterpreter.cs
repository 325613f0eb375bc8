/*
 * Turns a command into text: its description, the same with the price on a new line, or its
 * upgrade cost.
 */
namespace Viruzurive.Game.Metagame.Heroes.Commands;

/// <summary>Writes what a command does.</summary>
public interface ICommandDescriptionInterpreter
{
    string Translate(IHeroCommand command);
    string TranslateWithPriceNewLine(IHeroCommand command);
    string TranslateUpgradeCost(IHeroCommand command);
}
