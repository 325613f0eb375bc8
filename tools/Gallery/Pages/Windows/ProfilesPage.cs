/*
 * Asks the player to choose between two profiles and allows no cancelling. The sample cards differ
 * in script, level and gold, from a small city to a large one.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Profile.Accounts;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class ProfilesPage : WindowPage
{
    public override string name => "profiles";

    protected override void Open(Stage stage, Transform canvas) =>
        Make<IProfilesSelectorView>(stage, "Metagame/UI/Widgets/ProfileSelectorView", canvas)
            .Show(new Card("a", "Stonehaven", 4, 120), cancellationAllowed: false, new Card("b", "Каменный Приют", 61, 15300));

    private sealed record Card(string userId, string cityName, int cityLevel, int goldTotal) : IUserProfileInfo;
}
