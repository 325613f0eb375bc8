using Viruzurive.Core.Dialogs;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;

namespace Viruzurive.Player.Duels.Teams;

public delegate void PvpTeamHeroCheckFinishedDelegate(bool checkSuccess);

/// <summary>Says who may join a team and who may leave it. It answers once, perhaps later: it may have to ask the player first.</summary>
public interface IPvpModeHeroesTeamRestriction
{
    /// <param name="silent">Whether to decide at once, without asking the player.</param>
    void CheckNewHeroForTeam(string heroId, bool silent, PvpTeamHeroCheckFinishedDelegate checkedCallback);
    void CheckRemoveHeroFromTeam(string heroId, bool silent, PvpTeamHeroCheckFinishedDelegate checkedCallback) => checkedCallback(true);
}

/// <summary>Asks several restrictions one after the other, until one says no.</summary>
public sealed class PvpModeHeroesTeamCompositeRestriction : ObjectUnderProfiler, IPvpModeHeroesTeamRestriction
{
    private readonly List<IPvpModeHeroesTeamRestriction> restrictions = [];

    public void AddRestriction(IPvpModeHeroesTeamRestriction restriction) => restrictions.Add(restriction);

    public void CheckNewHeroForTeam(string heroId, bool silent, PvpTeamHeroCheckFinishedDelegate checkedCallback) =>
        Check(0, (restriction, answer) => restriction.CheckNewHeroForTeam(heroId, silent, answer), checkedCallback);

    public void CheckRemoveHeroFromTeam(string heroId, bool silent, PvpTeamHeroCheckFinishedDelegate checkedCallback) =>
        Check(0, (restriction, answer) => restriction.CheckRemoveHeroFromTeam(heroId, silent, answer), checkedCallback);

    private void Check(
        int index,
        Action<IPvpModeHeroesTeamRestriction, PvpTeamHeroCheckFinishedDelegate> check,
        PvpTeamHeroCheckFinishedDelegate checkedCallback
    )
    {
        if (index == restrictions.Count)
            checkedCallback(true);
        else
            check(restrictions[index], isFine =>
            {
                if (isFine)
                    Check(index + 1, check, checkedCallback);
                else
                    checkedCallback(false);
            });
    }
}

/// <summary>Offers to heal a hurt hero before he joins. One who is too weak to fight can't join without it.</summary>
public sealed class PvpModeHeroesAttackTeamHealthRestriction(
    IHeroesRepository heroesRepository,
    IHeroesHealthProvider healthProvider,
    IPvpHeroHealer heroHealer
) : ObjectUnderProfiler, IPvpModeHeroesTeamRestriction
{
    public void CheckNewHeroForTeam(string heroId, bool silent, PvpTeamHeroCheckFinishedDelegate checkedCallback)
    {
        string id = heroesRepository.GetHeroBy(heroId) is { skinOfHero.Length: > 0 } coat ? coat.skinOfHero : heroId;
        int health = healthProvider.GetHeroHealth(id);
        if (silent)
            checkedCallback(health != 0);
        else if (health == healthProvider.GetHeroMaxHealth(id))
            checkedCallback(true);
        else
            heroHealer.HealHero(id, success => checkedCallback(success));
    }
}

/// <summary>Keeps heroes out of the team of defenders if the server doesn't let them guard a gate.</summary>
public sealed class PvpModeDefendersTeamParticipantsRestriction(
    IPvpModePossibleDefendersProvider possibleDefenders,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IPvpModeHeroesTeamRestriction
{
    public void CheckNewHeroForTeam(string heroId, bool silent, PvpTeamHeroCheckFinishedDelegate checkedCallback)
    {
        if (possibleDefenders.Contains(heroId))
            checkedCallback(true);
        else if (silent)
            checkedCallback(false);
        else
            messageDialog.ShowMessageId("pvp/ID_WRONG_HERO_FOR_DEFENDERS_TEAM", () => checkedCallback(false));
    }
}

/// <summary>Prevents the team of defenders from getting too small.</summary>
public sealed class PvpModeHeroesDefendersTeamMinSizeRestriction(
    int minTeamSize,
    IPvpTeamParticipantsStorage storage,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IPvpModeHeroesTeamRestriction
{
    public void CheckNewHeroForTeam(string heroId, bool silent, PvpTeamHeroCheckFinishedDelegate checkedCallback) => checkedCallback(true);

    public void CheckRemoveHeroFromTeam(string heroId, bool silent, PvpTeamHeroCheckFinishedDelegate checkedCallback)
    {
        if (storage.selectedHeroes.Count() != minTeamSize)
            checkedCallback(true);
        else if (silent)
            checkedCallback(false);
        else
            messageDialog.ShowMessageId("pvp/ID_PVP_TEAM_CANNOT_BE_EMPTY", () => checkedCallback(false));
    }
}
