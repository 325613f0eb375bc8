using System.Globalization;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud;

namespace Viruzurive.BattleScene.Banners;

/// <summary>One side as a banner introduces it: up to three heads and a name.</summary>
public sealed class NotificationVersusTeam : HudPart
{
    private const string IconName = "icon";

    /// <summary>The places for the heads. Each has a child "icon".</summary>
    public required SceneObject[] unit { get; init; }

    /// <summary>The labels with the heroes' levels, one for each head.</summary>
    public required Label[] levels { get; init; }
    public required Label teamNameLabel { get; init; }

    /// <param name="cityName">The name of the side's town; without one, the side keeps the name that the template gives it.</param>
    /// <param name="showLevels">Whether the heroes' levels are shown, for battles in which all fight at levels of their own.</param>
    public void Init(Team team, string? cityName, bool showLevels = false)
    {
        if (cityName is not null)
        {
            teamNameLabel.Get<LocalizedText>().key = "";
            teamNameLabel.text = cityName;
        }
        for (int i = 0; i < unit.Length; i++)
        {
            Unit? shown = i < team.units.Count ? team.units[i] : null;
            SetIcon(unit[i], shown);
            int level = shown is null ? 0 : BattleInjection.current?.GetParticipantBy(shown.name)?.currentLevel ?? 0;
            levels[i].text = level.ToString(CultureInfo.InvariantCulture);
            levels[i].transform.parent!.sceneObject.active = showLevels && level > 0;
        }
    }

    public void SetIcon(SceneObject slot, Unit? unit)
    {
        slot.active = unit is not null;
        // The heads are as large here as in the panel of the active unit.
        if (unit is not null)
            slot.transform.FindChild(IconName)!.sceneObject.Get<Image>().sprite = scene.uiManager.pictures.Find(unit.hero.avatarIcon);
    }
}
