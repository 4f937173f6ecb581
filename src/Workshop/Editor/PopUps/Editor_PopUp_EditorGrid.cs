/*
 * Lets the designer choose new numbers of rows and columns and the anchor for the resize.
 * InitWithGridData reads the size from the first grid of the first seed and keeps the input in
 * local variables, which the handlers of the fields and options overwrite. Confirming checks them
 * and, where cells would be cut off, asks before engine.Resize runs.
 */
namespace OrvelCore;

/// <summary>Changes the size of the board. Nothing happens before it is confirmed.</summary>
public sealed class Editor_PopUp_EditorGrid : EditorPopUp
{
    private static readonly string[] Anchors = ["LT", "CT", "RT", "LC", "C", "RC", "LB", "CB", "RB"];

    public void InitWithGridData(LevelEditorEngine engine)
    {
        var grid = engine.GetCurrentLevelConfig()!.seeds![0].grids[0];
        var rows = grid.rowSpan;
        var cols = grid.colSpan;
        // 4 is the index of "C", so the centre is chosen at first.
        var anchor = 4;
        SetTitle("棋盘大小");
        Panel_Main.AddWords("T_width", "列数", -240, 55, 160, 28, Alignment.MiddleLeft);
        Panel_Main.AddNumber("IF_Width", cols, -90, 55, 130, number => cols = number).Limit = 2;
        Panel_Main.AddWords("T_height", "行数", -240, -25, 160, 28, Alignment.MiddleLeft);
        Panel_Main.AddNumber("IF_Height", rows, -90, -25, 130, number => rows = number).Limit = 2;
        foreach (var (i, name) in Anchors.Index())
        {
            // Turns the index into a direction, row by row from the top left: 2, "RT", gives (1,
            // 1) and 3, "LC", gives (-1, 0). The centre gives (0, 0) and gets no arrow.
            var way = new Vector2((i % 3) - 1, 1 - (i / 3));
            var key = Panel_Main.AddOption(
                name, "", 190 + (way.X * 64), 15 + (way.Y * 64), EditorParts.Line, i == anchor, () => anchor = i);
            if (way == Vector2.Zero) continue;
            var arrow = key.Object.AddImage("Arrow", null, 0, 0, 100, 100);
            arrow.Sprite = PieceLooks.TurnArrow(arrow.Object, way, way, 0.36f);
            arrow.CatchesPointer = false;
        }

        AddFootKey("BTN_Close", "取消", 1, Dismiss);
        AddFootKey("BTN_Ok", "确定", -1, () =>
        {
            if (rows < 1 || cols < 1)
            {
                Editor_PopUp_MessageBox.Tell("提示", "行列数不可为0");
                return;
            }

            if (new Erasers(grid).CutOffBy(rows, cols, anchor) is > 0 and var cut)
                Editor_PopUp_MessageBox.Ask("提示", $"{EditorTexts.Say("将被裁掉的格子数(连同其中的一切):")} {cut}", Resize);
            else Resize();
        });

        void Resize()
        {
            engine.Resize(rows, cols, anchor);
            Dismiss();
        }
    }
}
