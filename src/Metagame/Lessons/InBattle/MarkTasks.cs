using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Tokens;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>Gives something that exists only in this battle a name, by which later steps find it.</summary>
public abstract class MarkTask(IGameServicesProvider services) : BattleTask(services)
{
    public override void HandleUserActions()
    {
        Mark();
        Complete();
    }

    protected abstract void Mark();

    /// <summary>Names the first matching cell, row by row. A cell that had the name before loses it.</summary>
    /// <returns>None when there is no such cell.</returns>
    protected GroundCellView? MarkCell(Func<GroundCell, bool> isMeant, string uniqName)
    {
        GroundCellView[] cells = [.. scene.match.ground.cells.Select(scene.groundView.GetCellView).OfType<GroundCellView>()];
        if (Array.Find(cells, view => isMeant(view.cell)) is not { } meant)
        {
            Log.Warning($"{GetType().Name} ~ there is no cell to be called [{uniqName}]");
            return null;
        }
        foreach (GroundCellView called in cells)
            if (called.tokenRoot.name == uniqName)
                called.tokenRoot.name = GroundCellView.TokenRootName;
        meant.tokenRoot.name = uniqName;
        return meant;
    }
}

/// <param name="parameters">The name.</param>
[TutorialTask("Battle", "Mark Damage Cell With Name")]
public sealed class MarkDamageCellWithNameTask(IGameServicesProvider services, string parameters) : MarkTask(services)
{
    protected override void Mark() => MarkCell(BattleDamageCellFoundEvent.IsDamageCell, parameters);
}

/// <param name="parameters">What kind of cell, then the name.</param>
[TutorialTask("Battle", "Mark Special Cell With Name")]
public sealed class MarkSpecialCellWithNameTask(IGameServicesProvider services, string parameters) : MarkTask(services)
{
    protected override void Mark()
    {
        string[] pieces = parameters.Split(':');
        if (pieces.Length < 2)
            pieces = ["none", ""];
        BattleSpecualCellFoundEvent.Type cellType = BattleSpecualCellFoundEvent.ParseType(pieces[0]);
        MarkCell(cell => BattleSpecualCellFoundEvent.IsCellMatchWithType(cell, cellType), pieces[1]);
    }
}

/// <param name="parameters">Action and effect of the cell, then the name.</param>
[TutorialTask("Battle", "Mark Tactical Cell With Name")]
public sealed class MarkTacticalCellWithNameTask(IGameServicesProvider services, string parameters) : MarkTask(services)
{
    protected override void Mark()
    {
        string[] pieces = parameters.Split(':');
        if (pieces.Length < 3)
            pieces = ["increase", "hitpoints", ""];
        (TacticalCellAction action, TacticalCellEffect effect) = BattleTacticalCellEvent.ParseKind(pieces);
        MarkCell(cell => BattleTacticalCellEvent.IsTacticalCell(cell, action, effect), pieces[2]);
    }
}

/// <summary>Nobody hides the token until the player has answered whoever speaks of it.</summary>
/// <param name="parameters">The token's id, then the name.</param>
[TutorialTask("Battle", "Mark Token Cell With Name")]
public sealed class MarkTokenCellWithNameTask(IGameServicesProvider services, string parameters) : MarkTask(services)
{
    private TokenView? pointedAt;

    protected override void Mark()
    {
        string[] pieces = parameters.Split(':');
        if (pieces.Length < 2)
            pieces = ["", ""];
        GroundCellView? cell = MarkCell(cell => cell.token?.tokenId == pieces[0], pieces[1]);
        if (cell is null || scene.groundView.GetTokenById(cell.cell.token!.id) is not { } token)
            return;
        (pointedAt, token.isPointedAt) = (token, true);
        battleLogicStatusProvider.PopupEvent += LetGo;
    }

    private void LetGo()
    {
        battleLogicStatusProvider.PopupEvent -= LetGo;
        if (pointedAt.Exists())
            pointedAt.isPointedAt = false;
    }
}

/// <param name="parameters">The spell, then the name that its button gets.</param>
[TutorialTask("Battle", "Mark Spell With Name")]
public sealed class MarkSpellWithNameTask(IGameServicesProvider services, string parameters) : MarkTask(services)
{
    protected override void Mark()
    {
        string[] pieces = parameters.Split(':');
        if (
            pieces.Length > 1
            && scene.context.activeUnit?.GetSpellById(pieces[0]) is { } spell
            && scene.uiGameHud.playerTeam.GetSpellView(spell) is { } button
        )
            button.input.sceneObject.name = pieces[1];
        else
            Log.Error($"MarkSpellWithNameTask ~ spell not found [{pieces[0]}]");
    }
}

/// <summary>Names the portrait of the enemy whose turn it is, or who will be the first to have one.</summary>
/// <param name="parameters">The name.</param>
[TutorialTask("Battle", "Mark First Enemy With Name")]
public sealed class MarkFirstEnemyWithNameTask(IGameServicesProvider services, string parameters) : MarkTask(services)
{
    protected override void Mark()
    {
        Team enemies = scene.match.team2;
        Unit? first = enemies.GetTurnUnit() ?? enemies.aliveUnits.FirstOrDefault(unit => unit.index == 0);
        if (first is not null && scene.uiGameHud.FindInitiativeAvatar(first) is { } avatar)
            avatar.sceneObject.name = parameters;
        else
            Log.Warning($"MarkFirstEnemyWithNameTask ~ there is nobody to be called [{parameters}]");
    }
}
