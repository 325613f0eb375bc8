using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;

namespace Viruzurive.Battle.Rules.Units;

/// <summary>Remembers during one turn change which effects a unit has shown: the same one is shown once.</summary>
public sealed class PlayedEffects
{
    private readonly HashSet<(int Unit, string Effect)> played = [];

    public bool PlayedTest(Buff buff)
    {
        if (GameService.CommandManager.GetById(buff.spell.id) is not { } command || !command.HasFx(buff.operationIndex))
            return false;
        FxDesc effect = command.GetFxByIndex(buff.operationIndex);
        return !effect.IsValid() || played.Add((buff.target?.id ?? -1, effect.id!));
    }
}
