using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Heroes.Portraits;

/// <summary>A hero's name and face, and a button that tells more.</summary>
public sealed class HeroPanel : ComponentUnderProfiler
{
    private string heroId = "";

    public event Action<string>? OnInfoRequired;

    public required IHeroPortrait avatarView { get; init; }
    public required LocalizedText nameLabel { get; init; }

    /// <summary>The mark of a hero whose card the player hasn't opened yet.</summary>
    public Image? unwatchedInfoMarker { get; init; }

    public void ShowWith(string heroId, string heroNameId, IHeroResource avatar, bool infoWatched)
    {
        this.heroId = heroId;
        nameLabel.key = heroNameId;
        sceneObject.active = true;
        avatar.ConnectToPortrait(avatarView);
        if (unwatchedInfoMarker is not null)
            unwatchedInfoMarker.sceneObject.active = !infoWatched;
    }

    public void Hide() => sceneObject.active = false;

    public void OnInfoButtonClicked() => OnInfoRequired?.Invoke(heroId);
}
