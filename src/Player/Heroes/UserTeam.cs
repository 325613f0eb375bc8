namespace Viruzurive.Player.Heroes;

/// <summary>Whom the player takes along, each in his place.</summary>
public interface IAttackTeam
{
    /// <returns>The place that the hero gets in the team; -1 when he can't join it.</returns>
    int TryAddHero(IHero? hero);

    /// <summary>The heroes' ids in the order of their places, as a copy that doesn't follow later changes.</summary>
    IReadOnlyList<string> selectedHeroes { get; }
    int maxTeamSize { get; }
    bool RemoveHero(string heroId);
}

/// <summary>A team of three places, of which a battle may allow fewer. A hero who leaves leaves his place empty.</summary>
public sealed class UserTeam(int maxTeamSize) : ObjectUnderProfiler, IAttackTeam
{
    private const int Nowhere = -1;

    private readonly IHero?[] team = new IHero?[3];

    public int maxTeamSize { get; } = maxTeamSize;
    public IReadOnlyList<string> selectedHeroes => [.. team.OfType<IHero>().Select(hero => hero.id)];

    public int TryAddHero(IHero? hero)
    {
        if (
            hero is null
            || team.Count(place => place is not null) >= maxTeamSize
            || team.Any(other => other is not null && AreSame(other, hero))
        )
            return Nowhere;
        int free = Array.IndexOf(team, null);
        if (free >= 0)
            team[free] = hero;
        return free;
    }

    public bool RemoveHero(string heroId)
    {
        int place = Array.FindIndex(team, hero => hero?.id == heroId);
        if (place < 0)
            return false;
        team[place] = null;
        return true;
    }

    /// <summary>Whether both are the same hero, whatever skins they wear.</summary>
    private static bool AreSame(IHero one, IHero other) => BaseOf(one) == BaseOf(other);

    private static string BaseOf(IHero hero) => hero.skinOfHero.Length > 0 ? hero.skinOfHero : hero.id;
}
