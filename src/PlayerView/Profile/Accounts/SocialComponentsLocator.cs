/*
 * Keeps the location of the profile selection window, whose path equals that of
 * ProfileSelectorTemplate.
 */
namespace Viruzurive.PlayerView.Profile.Accounts;

public sealed class SocialComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator profileSelectorLocation { get; } = new("Metagame/UI/Widgets/ProfileSelectorView");
}
