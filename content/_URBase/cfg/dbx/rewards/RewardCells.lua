-- Rewards in a row of cells, GUI/Pieces/RewardCell.
RewardCells = {}

function RewardCells.Show(view, path, rewards)
    view:List(path, TableOf(rewards), RewardCells.Fill)
end

function RewardCells.Fill(cell, reward) cell:Get("", RewardGridPanel):Show(reward) end

-- Shows what waits to be taken, each in a GUI/Pieces/RewardGift.
function RewardCells.ShowGifts(view, path, gifts, isTaken)
    local state = RewardGridClaimButton.State
    view:List(path, TableOf(gifts), function(cell, gift)
        local button = cell:Get("", RewardGridClaimButton)
        button:Show(gift, isTaken and state.Claimed or gift:IsOverMaxLimit() and state.Locked or state.Active)
    end)
end
