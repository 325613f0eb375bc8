/*
 * Contract for a source of hint ids with a change event.
 */
namespace Viruzurive.Core.Windows.Texts;

public interface IHintsProvider
{
    event Action<string> OnHintChanged;

    string currentHintId { get; }
    void Update();
}
