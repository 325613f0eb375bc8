using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Warmode;

/// <summary>A storage section that also keeps an attack team. Its heroes keep their places: removing one leaves a gap.</summary>
public abstract class TeamStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk, string uniqueId, string teamKey)
    : UserDataStorage(data, disk, uniqueId)
{
    private static readonly string[] ThreeFree = ["", "", ""];

    public IReadOnlyList<string> GetAttackTeamHeroes() => GetList(teamKey);

    public void SetAttackTeamHero(string heroId, int heroIndex)
    {
        string[] places = Places();
        places[heroIndex] = heroId;
        SetList(teamKey, places);
    }

    public void RemoveAttackTeamHero(string heroId) => SetList(teamKey, Places().Select(place => place == heroId ? "" : place));

    private string[] Places() => GetList(teamKey) is { Length: > 0 } places ? places : [.. ThreeFree];
}
