/*
 * Keeps the spells by id and hands out the stored objects themselves, so a caller must clone a
 * spell before upgrading it.
 */
namespace Viruzurive.Player.Heroes.Commands;

public interface IHeroCommandsRepository
{
    /// <returns>The spell; none for an unknown id and for "EMPTY".</returns>
    IHeroCommand? GetCommandBy(string commandId);
    IEnumerable<IHeroCommand> GetSpellBookSpells();
}

public sealed class HeroCommandsRepository : ObjectUnderProfiler, IHeroCommandsRepository
{
    private const string None = "EMPTY";

    private readonly OrderedDictionary<string, IHeroCommand> commands = new(StringComparer.Ordinal);

    /// <summary>
    /// Throws if the id is already there.
    /// </summary>
    public void AddCommand(string commandId, IHeroCommand command) => commands.Add(commandId, command);

    public IHeroCommand? GetCommandBy(string commandId) => commandId == None ? null : commands.GetValueOrDefault(commandId);

    /// <summary>
    /// Filters anew at each enumeration, in the order in which the spells were added.
    /// </summary>
    public IEnumerable<IHeroCommand> GetSpellBookSpells() => commands.Values.Where(command => command.IsSpellBookSpell());
}
