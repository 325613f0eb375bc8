using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene.Steps;

/// <summary>Shows what the steps of the rules change on the field: tokens, graves, and where fighters stand and fall.</summary>
public sealed class FieldSteps(SceneManager scene) : IStepView
{
    private readonly GroundView ground = scene.groundView;

    public IEnumerator? Show(StepEvent happened)
    {
        switch (happened)
        {
            // The token may have been taken again since; then it isn't created.
            case StepEvent.TokenLaid laid
                when ground.match.GetTokenById(laid.token) is { } token && ground.GetTokenById(laid.token) is null:
                ground.CreateToken(token).SetPos(laid.pos);
                break;
            case StepEvent.TokenGone gone when ground.GetTokenById(gone.token) is { } view:
                if (gone.taker is { } id && ground.GetUnitById(id) is { } taker)
                    view.Collect(taker.unit, CurrentBattle.injection.showTeam1TokenAnimation, scene.views.statChanges.TakeTokenGains());
                else
                    view.Remove();
                break;
            case StepEvent.GraveGone gone:
                ground.GetCellView(gone.pos)?.RemoveGrave(force: false);
                break;
            // While a unit is walking, the walk itself sets its place and direction.
            case StepEvent.UnitTurned turned when ground.GetUnitById(turned.unit) is { isWalking: false } view:
                view.SetDir(turned.dir);
                break;
            case StepEvent.UnitMoved moved when ground.GetUnitById(moved.unit) is { isWalking: false } view:
                view.SetPosVisual(moved.to);
                SelectionManager.Follow(view.unit, moved.from, moved.to);
                break;
            case StepEvent.UnitDied died when ground.GetUnitById(died.unit) is { isWalking: false } view:
                return view.ShowDeathCoroutine(NameOf(died.killer));
        }
        return null;
    }

    private string NameOf(int? unit) => unit is { } id && ground.GetUnitById(id) is UnitView view ? view.unit.name : "";
}
