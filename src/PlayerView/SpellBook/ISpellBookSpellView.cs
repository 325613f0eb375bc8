/*
 * Declares how a spell is shown from its models and reports clicks.
 */
namespace Viruzurive.PlayerView.SpellBook;

public interface ISpellBookSpellView
{
    event Action<string> OnSpellClick;

    void InitWith(ISpellBookSpellModel srcModel, ISpellBookOwnerModel owner, ISpellBookModel model);
    void Show();
    void Hide();
}
