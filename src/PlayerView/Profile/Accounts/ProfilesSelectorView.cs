/*
 * Shows two profiles as cards and reports the choice by ids. Show fills both cards before it opens
 * the window, and the click handlers set up in Created read the ids from the cards. Close reports
 * a cancellation and then closes, while CloseView closes without a report, for a caller who has
 * the answer already.
 */
namespace Viruzurive.PlayerView.Profile.Accounts;

public sealed class ProfilesSelectorView : Widget, IProfilesSelectorView
{
    private bool cancellationAllowed;

    public event Action<string, string>? OnProfileSelected;
    public event Action? OnProfileSelectionCancelled;

    public required ProfileInfoItem localInfo { get; init; }
    public required ProfileInfoItem serverInfo { get; init; }
    public required SceneObject closeButton { get; init; }

    /// <summary>Whether the back key is ignored. It is when the player has to choose, since no key may choose for him.</summary>
    public override bool ignoreByBackButtonClose => !cancellationAllowed;

    public void Show(IUserProfileInfo localUserInfo, bool cancellationAllowed, IUserProfileInfo serverUserInfo)
    {
        this.cancellationAllowed = cancellationAllowed;
        localInfo.FillWith(localUserInfo);
        serverInfo.FillWith(serverUserInfo);
        // Goes together with ignoreByBackButtonClose: when the player has to choose, neither the
        // button nor the back key is a way out.
        closeButton.active = cancellationAllowed;
        Open();
    }

    public override void Close()
    {
        OnProfileSelectionCancelled?.Invoke();
        CloseView();
    }

    public void CloseView() => base.Close();

    protected override void Created()
    {
        base.Created();
        // The ids are read at the click, so a later Show needs no new subscription. With A as the
        // local id and B as the server's, this card raises (A, B) and the other one (B, A).
        localInfo.OnSelected += _ => OnProfileSelected?.Invoke(localInfo.userProfileId, serverInfo.userProfileId);
        serverInfo.OnSelected += _ => OnProfileSelected?.Invoke(serverInfo.userProfileId, localInfo.userProfileId);
    }
}
