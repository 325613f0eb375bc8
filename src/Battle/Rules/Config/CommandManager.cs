/*
 * Keeps the commands of a battle in a list that can be edited and finds them by id. The
 * constructor fills in missing effects and then converts older commands, in that order. Commands
 * added later are validated on their own. Lookups walk the list, so the first command with an id
 * wins.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Logging;
using Viruzurive.Common.Texts;

namespace Viruzurive.Battle.Rules.Config;

public sealed class CommandManager : ObjectUnderProfiler
{
    private const string AbsentId = "NULL";

    public readonly List<Command> commands;

    public CommandManager(IEnumerable<Command> commands)
    {
        // Only the list is copied: the commands are the caller's own objects, and the next two
        // calls change them.
        this.commands = [.. commands];
        Validate();
        // Has to follow Validate, which turns a missing operationFxs into the empty list looked
        // for here and makes sure that targetFx exists.
        ConvertTargetToOperations();
    }

    public void Validate()
    {
        foreach (Command command in commands)
            ValidateCommand(command);
    }

    public static void ValidateCommand(Command com)
    {
        (com.chooseTargetFx ??= new()).Validate();
        (com.casterFx ??= new()).Validate();
        (com.targetFx ??= new()).Validate();
        (com.bulletFx ??= new()).Validate();
        com.operationFxs ??= [];
        for (int i = 0; i < com.operationFxs.Count; i++)
            (com.operationFxs[i] ??= new()).Validate();
    }

    /// <summary>Converts older commands: their one effect for all targets becomes the effect of the first operation.</summary>
    public void ConvertTargetToOperations()
    {
        // A command that already has operation effects is left alone, so a second run adds
        // nothing. The added entry is the targetFx object itself, so a change to one shows in the
        // other.
        foreach (Command command in commands)
            if (command.operationFxs is { Count: 0 } effects)
                effects.Add(command.targetFx);
    }

    public Command? GetById(string? id)
    {
        if (string.IsNullOrEmpty(id))
            return null;
        foreach (Command command in commands)
            if (command.id == id)
                return command;
        return null;
    }

    public Command GetByIdSilentFail(string? id)
    {
        if (GetById(id) is { } found)
            return found;
        Log.Warning($"Command.GetByIdSilentFail ~ Scenario not found [{id}]");
        Command made = new() { id = id is null ? AbsentId : id.TechName() };
        ValidateCommand(made);
        return made;
    }

    public void AddNewCommand(Command command)
    {
        if (GetById(command.id) is not null)
            return;
        commands.Add(command);
        ValidateCommand(command);
    }

    public void DeleteCommand(Command? command)
    {
        if (command is not null)
            commands.Remove(command);
    }
}
