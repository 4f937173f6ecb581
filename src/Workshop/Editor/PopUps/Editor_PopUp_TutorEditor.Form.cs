/*
 * Builds the right-hand panel for one tutorial step, anew each time RefreshTutorDataByIndex is
 * called. Line, Text, Number, Cells and Choices share the height _y, so the order of the calls is
 * the order of the lines from top to bottom. The handlers write into the step itself as soon as
 * the designer changes something; there is no confirming.
 */
namespace OrvelCore;

/// <content>The form of one step. Filling it writes nothing.</content>
public sealed partial class Editor_PopUp_TutorEditor
{
    /// <summary>
    /// Controls run from x -60 to 256, with their centre at Left + Wide / 2 = 98. Pitch is the
    /// distance between lines.
    /// </summary>
    private const float Left = -60, Wide = 316, Pitch = 59;

    /// <summary>Where the last line stands.</summary>
    private float _y;

    private void RefreshTutorDataByIndex(int idx)
    {
        _shown = idx;
        _form.RemoveAllChildren();
        // With no steps left, index 0 is out of range: the panel is hidden and its form stays
        // empty.
        _right.IsShown = idx < Steps.Count;
        if (idx >= Steps.Count) return;
        var step = Steps[idx];
        // Line steps down before it draws, so starting one pitch higher puts the first line at 442
        // and the second at 383.
        _y = 442 + Pitch;

        Text("IF_StepName", "名称", step.tutorName, text => step.tutorName = text);
        Choices("CB_Sname", "场景", EditedSteps.Scenes, step.actScene, scene =>
        {
            step.actScene = scene;
            // A change of scene needs the steps chained again, as Reordered does when their order
            // changes.
            _engine.Steps!.Chain();
        });
        Number("IF_DelayActive", "下一步延迟", step.delayActive, value => step.delayActive = value);
        Choices("CB_Tname", "触发", [1, 5], step.trigger, value => step.trigger = value, ["开局", "若干步后"]);
        Number("IF_TiggerMove", "触发步数", step.tiggermove, value => step.tiggermove = value);
        Line("遮罩").AddChoice("TG_Mask", "启用", Left + (Wide / 2), _y, Wide, step.isMask == 1, on => step.isMask = on ? 1 : 0);
        Number("IF_TouchDelay", "点击延迟", step.touchDelay, value => step.touchDelay = value);
        Number("IF_TutoType", "引导类型", step.tutoType, value => step.tutoType = value);
        Number("IF_DelayShow", "显示延迟", step.delayShow, value => step.delayShow = value);
        Line("格子");
        // Cells begins no line of its own, so both buttons stand in the line just begun, at x 18
        // and 178.
        Cells("BTN_HightCells", "高亮", 0, step.hightCells, cells => step.hightCells = cells);
        Cells("BTN_CtrlCells", "操作", 1, step.ctrlCells, cells => step.ctrlCells = cells);
        Choices("CB_Oname", "高亮对象", ["target", "moves"], step.gameObjNames, name => step.gameObjNames = name,
            cleared: () => step.gameObjNames = "");
        Choices("CB_Iname", "文字位置", [3, 10], step.introPos, value => step.introPos = value, ["居中", "旁边"]);
        Number("IF_IntroOffest", "文字偏移", step.introOffest, value => step.introOffest = value);
        Choices("CB_Aname", "箭头", [0, 1, 2, 3, 4], step.arrowDir, value => step.arrowDir = value);
        Text("IF_Desc", "文本键", step.desc, text => step.desc = text);
        Choices("CB_Pname", "道具", [0, 1], step.useProp, value => step.useProp = value, ["禁止", "允许"]);
    }

    private SceneObject Line(string caption)
    {
        _y -= Pitch;
        _form.AddWords("Caption", caption, -165, _y, 190, 24, Alignment.MiddleLeft);
        return _form;
    }

    /// <summary>
    /// Line runs before the arguments are evaluated, so _y already holds the height of the new
    /// line.
    /// </summary>
    private void Text(string name, string caption, string text, Action<string> store) =>
        Line(caption).AddField(name, text, Left + (Wide / 2), _y, Wide, isNumber: false).Changed += store;

    private void Number(string name, string caption, int value, Action<int> store) =>
        Line(caption).AddNumber(name, value, Left + (Wide / 2), _y, Wide, store);

    private void Cells(string name, string caption, int place, List<Vector2>? cells, Action<List<Vector2>> store)
    {
        var text = $"{EditorTexts.Say(caption)} ({cells?.Count ?? 0})";
        var x = Left + 78 + (place * 160);
        _form.AddKey(name, text, x, _y, 156, () => PickCells(cells, store), EditorParts.Blue);
    }

    private void Choices<T>(
        string name, string caption, T[] values, T chosen, Action<T> store, string[]? words = null, Action? cleared = null)
    {
        var row = Line(caption).AddBox(name + "s", 0, _y);
        var group = row.AddComponent(new ToggleGroup { AllowsNone = cleared != null });
        // The 4 makes up for the gap after the last choice: two values get 160 each, which leaves
        // them 156 wide.
        var width = (Wide + 4) / values.Length;
        foreach (var (i, value) in values.Index())
        {
            var text = words?[i] ?? $"{value}";
            var x = Left - 2 + ((i + 0.5f) * width);
            // A stored value that is not among the values leaves the choices off and is kept until
            // one is picked.
            row.AddChoice($"{name}{i + 1}", text, x, 0, width - 4, Equals(value, chosen), on =>
            {
                // A choice that goes off because another came on stores nothing. cleared runs when
                // none is left.
                if (on) store(value);
                else if (group.Chosen == null) cleared?.Invoke();
            }, group);
        }
    }
}
