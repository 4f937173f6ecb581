/*
 * Switches the pictures of one day's cell to match the state that its panel sets.
 */
namespace orvel.game;

/// <summary>One of the five days of <see cref="BrumeUIDailyBonus"/>.</summary>
public sealed class BrumeUIDailyBonusCell : Component
{
    public enum State
    {
        Closed,
        /// <summary>
        /// Today's box still looks closed; only its background and title differ from a day to come.
        /// </summary>
        CurrentDaySelected,
        Opened,
    }

    public required SceneObject bgSelected { get; init; }

    public required SceneObject boxOpened { get; init; }

    public required SceneObject boxClosed { get; init; }

    public required SceneObject checkMark { get; init; }

    public required SceneObject titleNormal { get; init; }

    public required SceneObject titleSelected { get; init; }

    public void SetState(State state)
    {
        // Two independent choices: today decides background and title, opened decides box and
        // check mark, so exactly one title and one box show.
        var isToday = state == State.CurrentDaySelected;
        var isOpened = state == State.Opened;
        bgSelected.SetActive(isToday);
        titleSelected.SetActive(isToday);
        titleNormal.SetActive(!isToday);
        boxOpened.SetActive(isOpened);
        checkMark.SetActive(isOpened);
        boxClosed.SetActive(!isOpened);
    }
}
