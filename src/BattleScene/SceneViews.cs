using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Casts;
using Viruzurive.BattleScene.Steps;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Cameras;
using Viruzurive.BattleView.Decals;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene;

/// <summary>Builds and keeps what is seen of a battle's field.</summary>
public sealed class SceneViews(SceneManager host) : ObjectUnderProfiler
{
    private const float GroundShare = .9f;
    private const float DistanceShare = .1f;

    /// <summary>How long the field stays after the battle, while the screen is being covered.</summary>
    private const float SecondsAfterBattle = .5f;

    public GroundView groundView { get; private set; } = null!;
    public IdleManager idleManager { get; private set; } = null!;
    public DecalAnimationManager decalManager { get; private set; } = null!;
    public GameCamera gameCamera { get; private set; } = null!;
    public StatChanges statChanges { get; private set; } = null!;

    public IEnumerator Build(Match match, GameFlowBattleLoaderHelper loader)
    {
        groundView = new SceneObject("GroundView", host.transform).Add(
            new GroundView { scene = host, resources = GameService.ResourceManager }
        );
        yield return groundView.CreateContent(match, loader.GetPart(GroundShare));
        groundView.CreateParallaxPlayers(host.transform, loader.GetPart(DistanceShare));
        idleManager = host.sceneObject.Add(new IdleManager { groundView = groundView });
        decalManager = host.sceneObject.Add<DecalAnimationManager>();
        decalManager.Init();
        gameCamera = host.sceneObject.Add(
            new GameCamera
            {
                sceneCamera = host.cameras.main,
                effectCamera = host.cameras.effects,
                preferences = host.preferences,
                ground = match.ground,
                hud = host.uiManager.UiGameHud,
            }
        );
        gameCamera.OnDragged += host.context.ReleasePreview;
        GroundClickTrigger.Create(host);
        statChanges = new(host);
        host.playback.Add(new FieldSteps(host));
        host.playback.Add(statChanges);
        host.playback.castView = new CastView(host);
    }

    /// <summary>Creates views for all units that have none yet.</summary>
    public IEnumerator CreateUnitViews(GameFlowBattleLoaderHelper loader)
    {
        Unit[] unseen = [.. host.match.units.Where(unit => groundView.GetUnitById(unit) is null)];
        GameService.ResourceManager.pictures.figures.Load(unseen.Select(unit => unit.hero.figure));
        loader.SetSteps(unseen.Length);
        foreach (Unit unit in unseen)
        {
            loader.DoStep();
            yield return LoadUnitView(unit);
        }
    }

    public IEnumerator LoadUnitView(Unit unit)
    {
        groundView.CreateUnit(unit).InitView(unit);
        yield break;
    }

    /// <summary>
    /// Prepares the views of all units. Those that fell in an earlier part of the battle may have one too, and may get up again.
    /// </summary>
    public void ActivateUnitViews()
    {
        foreach (Unit unit in host.match.teams.SelectMany(static team => team.units.Concat(team.deadUnits)))
        {
            if (groundView.GetUnitById(unit) is not { } view)
                continue;
            view.Init();
            view.SetPos(unit.pos);
        }
    }

    /// <summary>Updates the field after the rules have changed it without showing the steps.</summary>
    public void ShowChanges()
    {
        CreateTokenViews();
        foreach (Unit unit in host.match.units)
            groundView.GetUnitById(unit)?.SetPos(unit.pos);
    }

    /// <summary>Creates the views of all tokens on the field, and removes any others.</summary>
    public void CreateTokenViews()
    {
        groundView.RemoveLostTokens();
        foreach (GroundCell cell in host.match.ground.cells)
            if (cell.token is { } token && groundView.GetTokenById(token.id) is null)
                groundView.CreateToken(token).SetPos(token.pos);
    }

    /// <summary>Shows the graves of units that fell before the battle was interrupted.</summary>
    public void RestoreGraves()
    {
        foreach (Unit dead in host.match.teams.SelectMany(team => team.deadUnits))
        {
            groundView.GetUnitById(dead)?.SetDeathIsShown();
            if (dead.cell is not { graveBlocker: true } cell || groundView.GetCellView(cell) is not { } cellView)
                continue;
            if (dead.hero.titan)
                UnitView.ModifyCellViewPosition(cellView, dead);
            cellView.LayGrave(dead).ShowAtRest();
        }
    }

    public void Release()
    {
        gameCamera.StopMoveTween();
        decalManager.Release();
        groundView.Release();
        groundView.sceneObject.Destroy(SecondsAfterBattle);
    }
}
