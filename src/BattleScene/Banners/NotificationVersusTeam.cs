using System.Globalization;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud;

namespace Viruzurive.BattleScene.Banners;

/// <summary>One side as a banner introduces it: up to three heads and a name.</summary>
public sealed class NotificationVersusTeam : HudPart
{
    private const string IconName = "icon";
    internal const string LevelName = "Level";

    /// <summary>The places for the heads. Each has a child "icon", and a shield for the level, where that is known.</summary>
    public required SceneObject[] unit { get; init; }
    public required Label teamNameLabel { get; init; }

    /// <param name="cityName">None keeps the name that the template gives the side.</param>
    public void Init(Team team, string? cityName)
    {
        if (cityName is not null)
        {
            teamNameLabel.Get<LocalizedText>().key = "";
            teamNameLabel.text = cityName;
        }
        for (int i = 0; i < unit.Length; i++)
            SetIcon(unit[i], i < team.units.Count ? team.units[i] : null);
    }

    public void SetIcon(SceneObject slot, Unit? unit)
    {
        slot.active = unit is not null;
        if (unit is null)
            return;
        // The heads are as large here as in the panel of the active unit.
        slot.transform.FindChild(IconName)!.sceneObject.Get<Image>().sprite = scene.uiManager.pictures.Find(unit.hero.avatarIcon);
        int level = BattleInjection.current?.GetParticipantBy(unit.name)?.currentLevel ?? 0;
        SceneObject shield = slot.transform.FindChild(LevelName)!.sceneObject;
        shield.FindAll<Label>().First().text = level.ToString(CultureInfo.InvariantCulture);
        shield.active = level > 0;
    }
}
